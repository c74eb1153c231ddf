using System.Xml;
using System.Xml.Linq;

namespace GameCore;

/// <remarks>Rows that were copied and, but for their id, never changed.</remarks>
public static partial class SettingNotes
{
    /// <summary>What players find in lists, where the same would stand twice. Texts, steps, units and levels may well be alike.</summary>
    private static readonly string[] Listed =
    [
        "activity_login_gift.xml", "activity_quest.xml", "activity_shop_set.xml", "badge_group.xml", "badge_title.xml", "battle_event.xml", "dungeon.xml",
        "event_point.xml", "hero_item_bonus.xml", "item.xml", "main_flag.xml", "monster_gene.xml", "multi_quest_group.xml", "quest.xml", "review.xml", "shop.xml",
        "skill.xml", "stage.xml", "stage_area.xml", "stage_opinion.xml", "system_effect.xml", "weekly_activity_table.xml",
    ];

    private static IEnumerable<string> FindCopies(string file, XDocument table) => !Listed.Contains(file) ? [] :
        from row in table.Root!.Elements()
        group row by string.Join('\n', row.Attributes().Where(value => value.Name != "id").Concat<object>(row.Nodes())) into same
        from copy in same.Skip(1)
        select $"{file}{PlaceIn(copy)}: it says the same as{PlaceIn(same.First())}.";

    private static string PlaceIn(XElement row) => row.Attribute("id") is { } id ? $" #{id.Value}" : $" line {((IXmlLineInfo)row).LineNumber}";
}
