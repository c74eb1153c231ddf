using Norv.Settings;

namespace GameCore.Tests;

/// <summary>Game data written in a test, on top of the least that a load accepts.</summary>
public static class TestGameData
{
    /// <summary>Rows by file name; a test may take a table from here and change it.</summary>
    public static readonly IReadOnlyDictionary<string, string> Least = new Dictionary<string, string>
    {
        ["sysval.xml"] = string.Concat(
            Enumerable.Range(1001, 7).Concat(Enumerable.Range(401, 9)).Concat(Enumerable.Range(411, 8)).Append(1108)
                .Select(id => $"<sysval id='{id}' sp_val='1'/>")),
        ["badge_main_able.xml"] =
            "<badge_main_able id='1' able_type='HP' init_value='0'/><badge_main_able id='2' able_type='攻擊' init_value='0'/>" +
            "<badge_main_able id='3' able_type='物防' init_value='0'/><badge_main_able id='4' able_type='魔防' init_value='0'/>",
        ["monster_pvp_hierarchy_reward.xml"] = string.Concat(
            from tier in new[] { "鐵", "銅", "銀", "金", "鑽", "傳說" }.Index()
            from step in new[] { "V", "IV", "III", "II", "I", "排名" }.Index()
            where tier.Item == "傳說" || step.Item != "排名"
            select $"<monster_pvp_hierarchy_reward id='{tier.Index * 10 + step.Index + 1}' hierarchy='{tier.Item}' sub_hierarchy='{step.Item}'/>"),
        ["monster_pvp_honor_calc.xml"] = string.Concat(
            new[] { "鐵", "銅", "銀", "金", "鑽", "傳說" }.Index()
                .Select(tier => $"<monster_pvp_honor_calc id='{tier.Index + 1}' hierarchy='{tier.Item}'/>")),
    };

    /// <param name="tables">File names and their rows; they take the place of the least rows of those files.</param>
    public static GameSettingContext Load(params (string File, string Rows)[] tables) => Load(New(), tables);

    public static GameSettingContext Load(GameSettingContext settings, params (string File, string Rows)[] tables)
    {
        var rows = tables.ToDictionary(table => table.File, table => table.Rows);
        settings.LoadFromXmlFiles(step =>
            step.LoadXml($"<root>{rows.GetValueOrDefault(step.FileName) ?? Least.GetValueOrDefault(step.FileName)}</root>"));
        return settings;
    }

    public static GameSettingContext New() => new(new SettingContextOptions<GameSettingContext>());
}
