/*
 * Judges whether a gene may be unlocked, and puts its condition into words. Of gets count and
 * verdict from MonsterLogManager, which it supplies with the player's level, coins and
 * collections, and GetOpenGeneStr picks the text by the condition's type. Nothing is stored, so
 * each call judges anew.
 */
using Assets.Modules.Characters;
using Assets.Modules.Coins;
using Assets.Modules.Heros;
using Assets.Modules.Items;
using Assets.Modules.Maps;
using Assets.Modules.Monsters;
using GameCore;
using GameCore.MonstersGameCore;

namespace MonsterSpace;

/// <summary>What a gene waits for, and how far the player has come with it.</summary>
public readonly record struct GeneCondition(bool IsMet, string Text)
{
    public static GeneCondition Of(GenePlace place)
    {
        // A place without a condition, or a monster without a dbMonster, counts as met and has no
        // text.
        if (place is not { Condition: { } condition, Monster.dbMonster: { } monster })
            return new(true, "");
        var logs = Get<MonsterLogManager>();
        var count = logs.GetFinCount(monster, condition, place.Index);
        // The check takes count by ref and may change it, so the text is written only afterwards.
        var isMet = logs.CheckFinComplete(
            ref count, monster, condition, Get<Character>().Level, Get<CoinManager>().CoinData,
            Get<HeroManager>().GetAll(), Get<MapManager>().GetAll(), Get<ItemManager>().GetAll(), logs.GetAll());
        return new(isMet, GetOpenGeneStr(condition, count, Get<GameSettingContext>()));
    }

    /// <summary>Nothing for a condition that names what the game doesn't have.</summary>
    public static string GetOpenGeneStr(MonsterGeneSetting.OpenCondition condition, int count, GameSettingContext settings)
    {
        var (type, target, num) = condition;
        var monster = settings.Monsters.Find(target)?.Name;
        return type switch
        {
            GeneOpenType.ClearOrderStage => Name(8601, settings.Stages.Find(target)?.Name),
            GeneOpenType.FeedMonster => Name(8602, monster),
            GeneOpenType.WithTargetCharaLaunch => Name(8603, settings.Heros.Find(target)?.Name),
            GeneOpenType.HaveMonsterQuantity => settings.Strings.Format(8604, count, num),
            GeneOpenType.GetTargetMonster => Name(8605, monster),
            GeneOpenType.TargetMonsterLaunch => Name(8606, monster),
            GeneOpenType.WithTargetMonsterLaunch => Name(8603, monster),
            GeneOpenType.SelfLevel => settings.Strings.Format(8607, count, num),
            _ => "",
        };

        // Here the name is the first argument and the numbers follow; the cases that call Format
        // directly pass count first.
        string Name(uint text, string? name) => name == null ? "" : settings.Strings.Format(text, name, count, num);
    }

    private static T Get<T>()
        where T : notnull => GData.Instance.GetRequiredService<T>();
}
