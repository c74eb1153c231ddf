using System.Globalization;
using System.Text.RegularExpressions;
using System.Xml.Linq;
using Vyr.Engine;

namespace Client.Tests.Content;

/// <summary>The game data name pictures and music; a name without its file would leave a hole in some window.</summary>
public sealed partial class ShownByGameDataTests : IDisposable
{
    private static readonly string Root = ContentFolder.FindRoot()!;
    private readonly ContentFolder _source = new(Root);

    public ShownByGameDataTests() => Asset.AddSource(_source);

    [Theory]
    [InlineData("hero", "HeroHead/HeroHead_{id}", "HeroHead2/HeroHead2_{id}", "HeroCard/HeroCard_{id}", "HeroDialog/{id}/Hero_{id}", "HeroSpine/{id}/head", "HeroSD/{id}/wf-1")]
    [InlineData("monster", "HeroHeadMonster/{id}", "HeroSD/{id}/wf-1")]
    [InlineData("enemy", "HeroHeadMonster/{picid}", "HeroSD/{picid}/wf-1")]
    [InlineData("skill", "IconSkill/{icon}")]
    [InlineData("buff", "GUI_Common/IconBuff/{icon}")]
    [InlineData("item", "{pic_folder}/{pic_name}")]
    [InlineData("hero_equip", "IconEquip/{pic_name}")]
    [InlineData("badge", "IconBadge/{pic}")]
    [InlineData("shop", "GUI_Common/Shop/{pic_name}")]
    [InlineData("iap", "GUI_Common/Shop/{pic}", "GUI_Common/Shop/{pop_pic}")]
    [InlineData("stage", "ButtonStage/{icon}", "GUI_Common/LaunchPic/{launchpic}")]
    [InlineData("stage_area", "GUI_Common/MapPoint/{point_pic}", "ButtonStage/{stage_area_pic}")]
    [InlineData("event_point", "GUI_Common/MapPoint/{icon}")]
    [InlineData("dungeon", "GUI_Common/LaunchPic/{pic}", "GUI_Common/LaunchPic/{background}")]
    [InlineData("village", "Village/{folder}/{sky}", "Village/{folder}/{bg}", "Village/{folder}/{long_shot1}", "Village/{folder}/{long_shot2}",
        "Village/{folder}/{road}", "Village/{folder}/{medium_shot}", "Village/{folder}/{close_shot}")]
    [InlineData("monster_pvp_hierarchy_reward", "GUI_Common/Tier/{pic_name}")]
    [InlineData("monster_pvp_accumulation_reward", "{pic_folder_got}/{pic_name_got}", "{pic_folder_not_get}/{pic_name_not_get}")]
    [InlineData("activity_shop_set", "ActivityShopBackground/{background}")]
    [InlineData("activity_login_gift", "GUI_Common/Activity/{bg_pic}", "GUI_Common/Activity/{create_object_bg_pic}", "GUI_Common/Activity/{receive_button_pic}",
        "GUI_Common/Activity/{title_pic}", "GUI_Common/Activity/{window_bg_pic}", "GUI_Common/Activity/{window_title_pic}")]
    [InlineData("weekly_activity_table", "GUI_Common/Activity/{banner_pic}", "GUI_Common/Activity/{banner_big_pic}", "GUI_Common/Activity/{level_background}",
        "GUI_Common/Activity/{table_pic}", "GUI_Common/Activity/{time_bg_pic}", "GUI_Common/Activity/{item_bg_pic}", "GUI_Common/Activity/{cumulative_item_pic}",
        "GUI_Common/Activity/{cumulative_achievement_btn_pic}", "GUI_Common/Activity/{shop_btn_pic}", "GUI_Common/Activity/{level_btn_pic}",
        "GUI_Common/Activity/{recommended_bg_pic}", "GUI_Common/MapPoint/{point_pic}")]
    [InlineData("multi_quest_group", "BannerMultiQuestGroup/{pic_dir}/{pic_bg}", "BannerMultiQuestGroup/{pic_dir}/{pic_icon}")]
    public void EveryPictureExists(string table, params string[] names) =>
        Assert.All(NamesIn(table, names), name => Assert.True(Asset.Exists<Sprite>(name), name));

    [Fact]
    public void AllMusicExists() =>
        Assert.All(NamesIn("stage", "BGM/{battle_bgm}"), name => Assert.True(Asset.Exists<SoundClip>(name), name));

    [Fact]
    public void EveryStageAreaLiesOnAnIsland()
    {
        var islands = XDocument.Load(Path.Combine(Root, "Bundles", "World", "WorldMap01.xml")).Descendants("Island")
            .Select(island => island.Parent!.Attribute("position")!.Value.Split(' ').Select(ReadNumber).ToArray()).ToArray();
        Assert.All(Rows("stage_area").Where(area => area.Attribute("position_x") != null && area.Attribute("area_type")?.Value != "GuildWar"), area =>
        {
            var (x, z) = (ReadNumber(area.Attribute("position_x")?.Value), ReadNumber(area.Attribute("position_y")?.Value));
            Assert.Contains(islands, island => Math.Abs(island[0] - x) + Math.Abs(island[2] - z) < 0.01f);
        });
    }

    public void Dispose() => Asset.RemoveSource(_source);

    private static IEnumerable<XElement> Rows(string table) =>
        XDocument.Load(Path.Combine(Root, "Resources", "setting", "TW", table + ".xml")).Root!.Elements();

    private static float ReadNumber(string? text) => text == null ? 0 : float.Parse(text, CultureInfo.InvariantCulture);

    /// <summary>The names with the values of each row; a value may list several, each with its place behind "#".</summary>
    private static IEnumerable<string> NamesIn(string table, params string[] names) =>
        from row in Rows(table)
        from name in names
        let values = Braces().Matches(name).Select(match => row.Attribute(match.Groups[1].Value)?.Value ?? "").ToArray()
        where values.All(value => value.Length > 0)
        from last in values[^1].Split(' ')
        select Fill(name, [.. values[..^1], last.Split('#')[0]]) into full
        group full by full into same
        select same.Key;

    private static string Fill(string name, string[] values)
    {
        var next = 0;
        return Braces().Replace(name, _ => values[Math.Min(next++, values.Length - 1)]);
    }

    [GeneratedRegex(@"\{(\w+)\}")]
    private static partial Regex Braces();
}
