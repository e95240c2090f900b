# Small corners whose wall has no liberties left outside: a stone inside makes seki or kills, so the owner must mend.
# "Three, two and one" counts the points of the corner line by line.
db pat

pattern S1 opp opp_not_dead no_safety_check territory min_territorial_value=5 symmetries=4
  |&X~~   |a.~~
  |.XX~   |...~
  |oMXX   |.M..
  |.o.X   |....
  +----   +----
  if countlib(a) == 3 && neighbours_safe(a)

# Three, two and one
pattern S2 own own_not_dead territory min_territorial_value=6 symmetries=8
  |&O~~   |aO~~
  |.OO~   |.OO~
  |xMOO   |xMOO
  |.x.O   |.x.O
  +----   +----
  if countlib(a) <= 3 && neighbours_safe(a)

# Four by two
pattern S3 opp opp_not_dead no_safety_check territory min_territorial_value=7 followup_value=20
  |&XXXX   |aXXXX
  |..M.X   |..M.X
  |....X   |.b..X
  +-----   +-----
  if countlib(a) == 5 && neighbours_safe(a)
  do add_replacement_move(b, M, own);

pattern S4 own own_not_dead territory min_territorial_value=7 reverse_followup_value=20
  |&OOOO   |aOOOO
  |..M.O   |..M.O
  |....O   |....O
  +-----   +-----
  if countlib(a) == 5 && neighbours_safe(a)

pattern S5 own opp_not_dead no_safety_check territory min_territorial_value=7
  |&OOOO   |aOOOO
  |....O   |....O
  |.M..O   |.M..O
  +-----   +-----
  if countlib(a) == 5 && neighbours_safe(a)

# Four and three
pattern S6 opp opp_not_dead no_safety_check territory min_territorial_value=6 followup_value=14
  |&XXX~   |aXXX~
  |...XX   |...XX
  |..M.X   |..M.X
  +-----   +-----
  if countlib(a) == 4 && neighbours_safe(a)

pattern S6b opp opp_not_dead no_safety_check territory min_territorial_value=6 followup_value=14
  |&XXX~   |aXXX~
  |MO.XX   |MO.XX
  |....X   |....X
  +-----   +-----
  if countlib(a) == 3 && neighbours_safe(a)

pattern S6c own opp_not_dead no_safety_check territory min_territorial_value=14
  |&OOO~   |aOOO~
  |.X.OO   |.X.OO
  |..M.O   |..M.O
  +-----   +-----
  if countlib(a) == 3 && neighbours_safe(a)

pattern S7 own own_not_dead territory min_territorial_value=6 reverse_followup_value=14
  |&OOO~   |aOOO~
  |...OO   |...OO
  |..M.O   |..M.O
  +-----   +-----
  if countlib(a) == 4 && neighbours_safe(a)

# Three by three, less its inner corner
pattern S8 opp opp_not_dead no_safety_check territory min_territorial_value=7 symmetries=8
  |&XX~   |aXX~
  |..XX   |..XX
  |.M.X   |.M.X
  |...X   |...X
  +----   +----
  if countlib(a) == 4 && neighbours_safe(a)

pattern S9 own own_not_dead territory min_territorial_value=7 symmetries=8
  |&OO~   |aOO~
  |..OO   |..OO
  |.M.O   |.M.O
  |...O   |...O
  +----   +----
  if countlib(a) == 4 && neighbours_safe(a)

# Four, three and two
pattern S10 opp opp_not_dead no_safety_check territory min_territorial_value=8 followup_value=16
  |&XX~~   |aXX~~
  |..XX~   |..XX~
  |.M.XX   |.M.XX
  |....X   |....X
  +-----   +-----
  if countlib(a) == 4 && neighbours_safe(a)

pattern S10b own opp_not_dead no_safety_check territory min_territorial_value=8 reverse_followup_value=16
  |&OO~~   |aOO~~
  |..OO~   |..OO~
  |.X.OO   |bX.OO
  |..M.O   |..M.O
  +-----   +-----
  if countlib(a) == 4 && neighbours_safe(a)
  do add_replacement_move(b, M, own);

pattern S10c opp opp_not_dead no_safety_check territory min_territorial_value=8 followup_value=16
  |&XX~~   |c..~~
  |..XX~   |....~
  |.OMXX   |a.M..
  |..X.X   |.b...
  +-----   +-----
  if countlib(c) == 4 && neighbours_safe(c)
  do add_replacement_move(a, M, own); add_replacement_move(b, M, own);

pattern S10d opp opp_not_dead no_safety_check
  |&XX~~   |&..~~
  |M.XX~   |M...~
  |.OOXX   |a....
  |.XX.X   |.....
  +-----   +-----
  do add_replacement_move(a, M, own);

pattern S11 own own_not_dead territory min_territorial_value=8 reverse_followup_value=16
  |&OO~~   |aOO~~
  |..OO~   |..OO~
  |.M.OO   |.M.OO
  |....O   |....O
  +-----   +-----
  if countlib(a) == 4 && neighbours_safe(a)

# Three by three
pattern S12 opp opp_not_dead no_safety_check territory min_territorial_value=9 symmetries=8
  |&XXX   |aXXX
  |...X   |...X
  |.M.X   |.M.X
  |...X   |...X
  +----   +----
  if countlib(a) == 5 && neighbours_safe(a)

pattern S13 own opp_not_dead no_safety_check territory min_territorial_value=9 symmetries=8
  |&OOO   |aOOO
  |...O   |...O
  |.M.O   |.M.O
  |...O   |...O
  +----   +----
  if countlib(a) == 5 && neighbours_safe(a)

pattern S14b own opp_not_dead no_safety_check
  |&~~~~   |&~~~~
  |OOOO~   |OOOO~
  |.X.OO   |.X.OO
  |..M.O   |.aM.O
  +-----   +-----
  do add_replacement_move(a, M, own);

# Three by two
pattern S15 opp opp_not_dead no_safety_check territory min_territorial_value=9
  |&XXX   |aXXX
  |.M.X   |.M.X
  |...X   |...X
  +----   +----
  if countlib(a) == 4 && neighbours_safe(a)

pattern S16 own opp_not_dead no_safety_check territory min_territorial_value=9
  |&OOO   |aOOO
  |.M.O   |.M.O
  |...O   |...O
  +----   +----
  if countlib(a) == 4 && neighbours_safe(a)

# Four and two
pattern S17 opp opp_not_dead no_safety_check territory min_territorial_value=5
  |&XX~~   |aXX~~
  |..XXX   |..XXX
  |.M..X   |.M..X
  +-----   +-----
  if countlib(a) == 4 && neighbours_safe(a)

pattern S18 own opp_not_dead no_safety_check territory min_territorial_value=5
  |&OO~~   |aOO~~
  |..OOO   |..OOO
  |.M..O   |.M..O
  +-----   +-----
  if countlib(a) == 4 && neighbours_safe(a)
