/*
 * Goes through the tables of the game's settings and tells which pictures and sounds their rows
 * name without there being such an asset. The list All pairs each table with patterns of asset
 * names; FindLost opens the table, skips rows that are switched off, and lets Fill put the row's
 * values into the patterns. Each name that comes out is looked up as a sprite or a sound, and a
 * missing one gives a message with its place in the table. The results are lazy, so the tables are
 * read while somebody goes through them.
 */
using System.Text.RegularExpressions;
using System.Xml;
using System.Xml.Linq;
using Vyr.Engine;

namespace Vyr.Tools;

/// <summary>Finds pictures and sounds that the tables name and nobody has made; they would leave a hole in some window.</summary>
public static partial class RowAssets
{
    /// <summary>
    /// The name of the table is put right behind it, so the slash at the end is needed: skill
    /// becomes Resources/setting/TW/skill.xml.
    /// </summary>
    private const string Folder = "Resources/setting/TW/";

    /// <summary>Heroes, monsters and enemies are not among them: the packer tells how they get all their pictures at once.</summary>
    private static readonly Names[] All =
    [
        new("skill", ["IconSkill/{icon}"]),
        new("buff", ["GUI_Common/IconBuff/{icon}"]),
        new("item", ["{pic_folder}/{pic_name}"]),
        new("hero_equip", ["IconEquip/{pic_name}"]),
        new("badge", ["IconBadge/{pic}"]),
        new("shop", ["GUI_Common/Shop/{pic_name}"]),
        new("iap", ["GUI_Common/Shop/{pic}", "GUI_Common/Shop/{pop_pic}"]),
        new("stage", ["ButtonStage/{icon}", "GUI_Common/LaunchPic/{launchpic}"]),
        new("stage_area", ["GUI_Common/MapPoint/{point_pic}", "ButtonStage/{stage_area_pic}"]),
        new("event_point", ["GUI_Common/MapPoint/{icon}"]),
        new("dungeon", ["GUI_Common/LaunchPic/{pic}", "GUI_Common/LaunchPic/{background}"]),
        new("village",
        [
            "Village/{folder}/{sky}", "Village/{folder}/{bg}", "Village/{folder}/{long_shot1}", "Village/{folder}/{long_shot2}",
            "Village/{folder}/{road}", "Village/{folder}/{medium_shot}", "Village/{folder}/{close_shot}",
        ]),
        new("monster_pvp_hierarchy_reward", ["GUI_Common/Tier/{pic_name}"]),
        new("monster_pvp_accumulation_reward", ["{pic_folder_got}/{pic_name_got}", "{pic_folder_not_get}/{pic_name_not_get}"]),
        new("activity_shop_set", ["ActivityShopBackground/{background}"]),
        new("activity_login_gift",
        [
            "GUI_Common/Activity/{bg_pic}", "GUI_Common/Activity/{create_object_bg_pic}", "GUI_Common/Activity/{receive_button_pic}",
            "GUI_Common/Activity/{title_pic}", "GUI_Common/Activity/{window_bg_pic}", "GUI_Common/Activity/{window_title_pic}",
        ]),
        new("weekly_activity_table",
        [
            "GUI_Common/Activity/{banner_pic}", "GUI_Common/Activity/{banner_big_pic}", "GUI_Common/Activity/{level_background}",
            "GUI_Common/Activity/{main_back_ground}", "GUI_Common/Activity/{reward_background}", "GUI_Common/Activity/{achievement_and_shop_line}",
            "GUI_Common/Activity/{table_pic}", "GUI_Common/Activity/{time_bg_pic}", "GUI_Common/Activity/{item_bg_pic}",
            "GUI_Common/Activity/{cumulative_item_pic}", "GUI_Common/Activity/{cumulative_achievement_btn_pic}",
            "GUI_Common/Activity/{shop_btn_pic}", "GUI_Common/Activity/{level_btn_pic}", "GUI_Common/Activity/{recommended_bg_pic}",
            "GUI_Common/MapPoint/{point_pic}",
        ]),
        new("multi_quest_group", ["BannerMultiQuestGroup/{pic_dir}/{pic_bg}", "BannerMultiQuestGroup/{pic_dir}/{pic_icon}"]),
        new("stage", ["BGM/{battle_bgm}"], IsSound: true),
        .. Enumerable.Range(1, 4).Select(part => new Names($"dialog_{part}", ["Voice/{voice_pack}/{voice_data}"], IsSound: true)),
    ];

    /// <summary>A row that is switched off may be unfinished. Only dungeons are shown all the same.</summary>
    private static readonly string[] Switches = ["open", "is_open", "sale", "show"];

    /// <summary>
    /// The group holds the attribute's name without its braces. Fill uses this pattern twice, to
    /// collect the values and to replace them, and relies on both passes meeting them in the same
    /// order.
    /// </summary>
    [GeneratedRegex(@"\{(\w+)\}")]
    private static partial Regex Value { get; }

    /// <summary>
    /// A table can stand in the list more than once, as stage does, because one entry looks either
    /// for pictures or for sounds. Such a table is parsed once for each entry.
    /// </summary>
    public static IEnumerable<string> FindLost(ContentFolder content) => All.SelectMany(names => FindLost(content, names));

    /// <summary>
    /// Checks one table alone. If the content has no file at its path, there is nothing to go
    /// through and nothing is reported.
    /// </summary>
    public static IEnumerable<string> FindLost(ContentFolder content, Names names)
    {
        // SetLineInfo must stay, for without it the rows don't know their lines and the messages
        // would point to the wrong place. One switch that is exactly "NO" or "false" is enough to
        // skip a row; a switch that the row lacks doesn't count as off.
        return
            from table in content.Files.Where(file => file.Path == $"{Folder}{names.Table}.xml")
            from row in XDocument.Parse(table.ReadText(), LoadOptions.SetLineInfo).Root!.Elements()
            where names.Table == "dungeon" || !Switches.Any(name => row.Attribute(name)?.Value is "NO" or "false")
            from pattern in names.Patterns
            from name in Fill(pattern, row)
            where !(names.IsSound ? Asset.Exists<SoundClip>(name) : Asset.Exists<Sprite>(name))
            select $"{table.PlaceOf(((IXmlLineInfo)row).LineNumber)}: there is no {(names.IsSound ? "sound" : "picture")} {name}.";
    }

    /// <summary>The last value may list several, each with its place behind "#". A row without one of the values names nothing.</summary>
    private static IEnumerable<string> Fill(string pattern, XElement row)
    {
        // The values stand in the order of the pattern, and a missing attribute becomes an empty
        // text, just like one that is there but empty.
        string[] values = [.. Value.Matches(pattern).Select(match => row.Attribute(match.Groups[1].Value)?.Value ?? "")];
        // One empty value drops the whole pattern for this row, so an optional picture that isn't
        // set is not reported as lost.
        if (values.Contains(""))
            return [];
        // With "{pic_folder}/{pic_name}", a folder of Icon and a name of "a#1 b#2", this gives
        // Icon/a and Icon/b. Only the last value is split; spaces or "#" in earlier ones stay as
        // they are.
        return values[^1].Split(' ').Select(last =>
        {
            // It counts the placeholders that were met and must begin anew for each listed entry,
            // or the second entry would get the last value in all places.
            var next = 0;
            // For two values, the first match makes next 1, which is below 2, and takes values[0].
            // The second makes it 2 and takes the listed entry, cut off before its "#". A pattern
            // with one placeholder goes straight to the entry.
            return Value.Replace(pattern, _ => ++next < values.Length ? values[next - 1] : last.Split('#')[0]);
        });
    }

    /// <param name="Patterns">Names of files, in which {pic} stands for the row's value.</param>
    public sealed record Names(string Table, string[] Patterns, bool IsSound = false);
}
