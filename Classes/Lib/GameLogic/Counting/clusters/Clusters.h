#pragma once

#ifdef BEFORE_CLUSTERS
#error "clusters/ comes later in a count than the folder that includes this"
#endif

#include "GameLogic/Counting/points/Points.h"

// Stages 2 and 3: clusters of stones; those dead at first sight merge with what surrounds them
class CCalcClusters : public CCalcPoints {
public:
    // Clusters of stones (Clusters.cpp)
    void CalcProcess2();
    void SetCheckCurDolMuri();
    DOLMURI_INFO* NewDolMuri(int stones, int liberties);
    void CheckFourDirFlag2(int p);
    int IsOtherColorStoneDansuCheck(int colour);
    int IsTwoColorStoneAttach(int p);
    static int DolMuriCompare(const void* a, const void* b);
    void SortDolMuri();
    void DeleteMarkedDolMuri();
    int GetRoundEmtpyResult(int p, int colour);  // 0 to 8

    // Lone stones that join a cluster (LoneStones.cpp)
    int SmallStoneGroupToBigGroupSub(int c);
    int GetBigRoundGroupNum(int c, int p, int* link);  // cluster
    int GetElepantRunPos(int c, int p, int* link);     // cluster

    // Clusters that are dead at first sight (DeadClusters.cpp)
    void CalcProcess3();
    int ConfirmDeathFlag(int c);  // 1 when a regrowth added a record
    int GetSideOurColorStone(int c, int stone, int colour);
    int GetSideOurColorStoneBySub(int c, int stone, int p, int colour);
    int GetSideOurColorStoneBySub2(int c, int stone, int p, int colour);
    int IsAllSelfDeadPointPrevCheck(int c);
    int GetRoundTracePointCount(int c);
    int GetAllRoundEmptyByThisGroup(int c);
    int GetAllRoundEmptyByThisGroupSub(int c, int p);
    int IsSameColorOneSideDoubleCrossPoint(int p, int colour);

    // Clusters grown anew through dead stones (Regrowth.cpp)
    int SearchRoundFourDir(int p, int deadColour);
    int SetReCheckDolMuri(int start);
    void CheckFourDirFlag4(int p);
    void AddAndDeleteDolMuri();
    void DeletePrevDolMuriByNew(int prev);
    void DeleteAllPrevByNext(int cover);
    int IsSideDeathStoneFirst(int p);

    // Which cluster has a point (Maps.cpp)
    void MakeDolMuriMapInfo1();
    int GetMaxGroupNum(int p);  // cluster
    void MakeDolMuriMapInfo2();
    void MakeDolMuriMapInfo3();
};
