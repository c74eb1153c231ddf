/*
 * Makes the message of a won battle from the loaded setting tables, as pairs of old and new stage,
 * character, coins, heroes and monsters. The tables must be loaded before Win is called. StepUntil
 * stands apart from it and runs frames until a condition holds.
 */
using GameCore;
using GameCore.BattleGameCore;
using GameCore.HerosGameCore;
using GameCore.MonstersGameCore;
using Norv.Services;
using Vyr.Engine;

namespace Vyr.Tools.Preview;

/// <summary>A rich win, with levels for two of the party and for the player, and a capture.</summary>
internal static class SampleResult
{
    public static GameSettingContext Settings => GData.Instance.GetRequiredService<GameSettingContext>();

    /// <summary>
    /// Needs at least one hero, because party[0] gives the player's SetHeroSettingId. The numbers
    /// agree: 12,400 money and 450 won make 12,850, and 60 and 120 experience make the 180 of a
    /// hero who keeps level 9. Heroes 0, 3 and so on reach level 10 instead.
    /// </summary>
    public static M2C_BattleFinish Win(int heroes = 4, int drops = 6)
    {
        // ToArray matters, for the party is read several times, and a lazy query would give the
        // heroes new ids each time.
        var party = Settings.Heros.Where(hero => hero.SortNum != 0).Take(heroes).Select(hero => new HeroData(Guid.NewGuid(), Guid.Empty, hero.Id, 3) { Level = 9, Exp = 60 }).ToArray();
        var pet = new MonsterData(Guid.NewGuid(), Guid.Empty, Settings.Monsters.First().Id) { Level = 4, Exp = 10 };
        return new()
        {
            Rate = BattleRate.S,
            OldStageData = new() { StageId = 200101, OpinionPass = "0#1" },
            UpdateStageData = new() { StageId = 200101, Rate = 4, OpinionPass = "0#1/1#1/2#1" },
            OldCharacterData = new() { Name = "Wren", Level = 9, Exp = 40, SetHeroSettingId = party[0].SettingId },
            UpdateCharacterData = new() { Level = 10, Exp = 35 },
            OldCoinData = new() { Money = 12_400 },
            UpdateCoinData = new() { Money = 12_850 },
            OldHeros = party,
            UpdateHeros = [.. party.Select((hero, i) => new HeroData(hero) { Level = i % 3 == 0 ? 10 : 9, Exp = i % 3 == 0 ? 70u : 180u })],
            OldMonsters = [pet],
            UpdateMonsters = [new(pet) { Exp = 50 }],
            GetCharExp = 60,
            GetHeroExp = 120,
            GetMoney = 450,
            GetItemDatas = [new() { GetItems = [.. Settings.Items.Take(drops).Select((item, i) => new RewardItem(item.Id, i == 0 ? 450 : i))] }],
            GetNewMonsters = [Settings.Monsters.Skip(3).First().Id],
        };
    }

    public static void StepUntil(Func<bool> condition)
    {
        // The condition is tested before each frame, so none runs if it holds already. After 2000
        // frames the loop ends without an error.
        for (var frames = 0; !condition() && frames < 2000; frames++)
            Loop.Step();
    }
}
