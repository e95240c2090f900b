#pragma once

#include <optional>
#include <string>
#include <string_view>

// The language file, names of gold packs and pictures, and texts from outside

bool Is_Data(const std::string& key);     // there is a text of this name
int Get_DataInt(const std::string& key);  // the number that its text begins with, otherwise 0

std::optional<std::string> Get_ItemName(int pack);  // the store's name of gold pack 0 to 5
std::string Get_AvatarFileName(int number);

std::string UnicodeToUTF8(std::u16string_view text);  // half a surrogate pair becomes the sign for the unknown
bool XmlGetInfo(const std::string& xml);              // an answer of the web service: its root is "api-value"

// Takes order and product of the current purchase from the second store's text, which has one "key:value" a line.
void Convert_JsonData_OneStore();
