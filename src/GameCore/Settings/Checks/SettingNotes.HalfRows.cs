using GameCore.HeroEquipsGameCore;
using GameCore.HerosGameCore;
using GameCore.MapGameCore;
using GameCore.PvpGameCore;
using GameCore.QuestsGameCore;
using GameCore.ShopGameCore;
using GameCore.SkillGameCore;
using GameCore.TalkRelatedGameCore;
using Norv.Settings;

namespace GameCore;

/// <remarks>What rows can't do without, though a load takes them as they are.</remarks>
public static partial class SettingNotes
{
    // What a hero says to visitors: {hero}{line}, the line in four digits.
    private const uint LinesOfHero = 10000, Greeting = 2, FirstAnswer = 7, LastAnswer = 13;

    // Where the frames of lessons are placed, from the middle on. Wider windows show more.
    private const int ScreenWidth = 1280, ScreenHeight = 720;

    // What a hand can press, and the seconds after which a lesson seems to hang.
    private const int LeastFrame = 10, LongestDelay = 10;

    /// <param name="tables">Their indexes need not be built.</param>
    /// <param name="misread">Rows of which something was left out because it can't be read.</param>
    private static IEnumerable<string> FindHalfRows(GameSettingContext tables, HashSet<object> misread) =>
    [
        .. HeroesOfPlayers(tables).Where(hero => !Speaks(tables, hero)).Select(hero =>
            $"{SettingDataException.PlaceOf(hero)}: {hero.Name} never speaks. Write rows {LineOf(hero, Greeting)} (the greeting) and " +
            $"{LineOf(hero, FirstAnswer)} to {LineOf(hero, LastAnswer)} (answers to a touch) in dialog_2.xml."),
        .. from hero in HeroesOfPlayers(tables)
           let lost = LinesOf(hero).Where(line => tables.Dialog.Find(line) == null).ToArray()
           // Without any answer, the others may be still to come.
           where lost.Length > 0 && LinesOf(hero).Skip(1).Except(lost).Any()
           select $"{SettingDataException.PlaceOf(hero)}: {hero.Name} is silent at times: there is no row {string.Join(", no row ", lost)} in dialog_2.xml.",
        .. FindLostLevels(tables),
        .. FindUnknownLevels(tables),
        .. FindDearAttacks(tables),
        .. FindGap(tables.Filter),
        .. tables.Filter.Where(word => string.IsNullOrWhiteSpace(word.text)).Select(word => $"{SettingDataException.PlaceOf(word)}: without a word, it would mask every blank."),
        .. FindGap(tables.Reserved),
        .. FindGap(tables.SysValS.Where(value => SysValLvUpAward.IsAward(value.Id)), SysValLvUpAward.FirstAwardId),
        .. FindWrongRanks([.. tables.WarRankRewards.Select(prize => ((ISettingEntry)prize, prize.StartRank, prize.EndRank))]),
        .. FindWrongRanks([.. tables.MonsterPvpHierarchyRewards.Where(tier => tier is { subHierarchy: SubHierarchy.Rank, Rank: not [] })
            .Select(tier => ((ISettingEntry)tier, (uint)Math.Max(tier.Rank[0], 0), (uint)Math.Max(tier.Rank[^1], 0)))]),
        .. FindFalls(tables, misread),
        .. FindRings(tables.Quests, quest => quest.PreQuests is { Length: > 1 } && quest.PreQuestCondition == PreQuestCondtion.FinishOne ? [] : quest.PreQuests ?? []),
        .. FindRings(tables.HeroEquips, piece => [Named(piece.PreEquip)]),
        // A talk goes on with the first line that is named, and a report ends it.
        .. FindRings(tables.VillageDialogs, line => line.dialogType == DialogType.ReportQuest ? [] : [.. line.NextDialogs.Take(1)],
            "the talk never ends: next_dialog leads back here"),
        .. FindLostPoints(tables),
        .. tables.TutorialS.Where(step => Math.Abs(step.FramePositionX) > ScreenWidth / 2 || Math.Abs(step.FramePositionY) > ScreenHeight / 2)
            .Select(step => $"{SettingDataException.PlaceOf(step)}: its frame lies off the screen, which reaches from " +
                $"{-ScreenWidth / 2} {-ScreenHeight / 2} to {ScreenWidth / 2} {ScreenHeight / 2}."),
        .. tables.TutorialS.Where(step => step is { TutorialType: TutorialType.SD, IsClickPage: false } && (step.FrameWidth < LeastFrame || step.FrameHeight < LeastFrame))
            .Select(step => $"{SettingDataException.PlaceOf(step)}: nobody can click a frame of {step.FrameWidth} x {step.FrameHeight}, and nothing else leads on."),
        .. tables.TutorialS.Where(step => step.DelayTime > LongestDelay)
            .Select(step => FormattableString.Invariant($"{SettingDataException.PlaceOf(step)}: players would wait for {step.DelayTime} seconds. Is a point missing in its delay_time?")),
        .. from slot in tables.HeroEquipCombines
           group slot.EquipClass by slot.Group into slots
           from lost in Enum.GetValues<EquipClass>().Except(slots)
           select $"{SettingDataException.PlaceOf(tables.HeroEquipCombines.First(slot => slot.Group == slots.Key))}: there is no {lost} in group {slots.Key}.",
    ];

    /// <summary>Those that a player can have.</summary>
    internal static HeroSetting[] HeroesOfPlayers(GameSettingContext tables)
    {
        var drawn = tables.DrawCard.Select(row => row.HeroXid).ToHashSet();
        return [.. tables.Heros.Where(hero => hero.SortNum != 0 || drawn.Contains(hero.Id))];
    }

    /// <summary>Who grows, and who learns a skill, stops at the level before a gap.</summary>
    private static IEnumerable<string> FindLostLevels(GameSettingContext tables) =>
        from row in tables.Skills.Select(skill => (Row: (ISettingEntry)skill, skill.Id, skill.Level, HasBefore: tables.Skills.Find(skill.Id - 1) != null))
            .Concat(tables.Exps.Select(exp => (Row: (ISettingEntry)exp, exp.Id, Level: exp.Id, HasBefore: tables.Exps.Find(exp.Id - 1) != null)))
        where row.Level > 1 && !row.HasBefore
        select $"{SettingDataException.PlaceOf(row.Row)}: nobody gets to level {row.Level} without a row {row.Id - 1}.";

    /// <summary>A monster would learn the named row instead.</summary>
    private static IEnumerable<string> FindUnknownLevels(GameSettingContext tables)
    {
        var levels = tables.Skills.Select(skill => (skill.GroupID, skill.Level)).ToHashSet();
        return
            from monster in tables.Monsters
            from learned in monster.AllRandomSkills
            where tables.Skills.Find(learned.SkillId) is { } skill && !levels.Contains((skill.GroupID, (uint)learned.Level))
            select $"{SettingDataException.PlaceOf(monster)}: skill {learned.SkillId} has no level {learned.Level}.";
    }

    /// <summary>Other skills may wait for badges and genes that raise the limit.</summary>
    private static IEnumerable<string> FindDearAttacks(GameSettingContext tables)
    {
        var most = tables.HeroStatus.Select(status => status.MaxRAP).Concat(tables.Monsters.Select(monster => (float)monster.MaxRAP)).DefaultIfEmpty().Max();
        var groups = tables.Heros.SelectMany(hero => hero.SkillGroups).ToHashSet();
        return tables.Heros.Select(hero => hero.AtkSkillID).Concat(tables.Monsters.Select(monster => monster.AtkSkill)).Select(id => tables.Skills.Find(id))
            .Concat(tables.Skills.Where(skill => groups.Contains(skill.GroupID))).Distinct().Where(skill => skill?.Cost > most)
            .Select(skill => $"{SettingDataException.PlaceOf(skill!)}: nobody can strike for a cost of {skill!.Cost}. The highest max_rap is {most}.");
    }

    private static bool Speaks(GameSettingContext tables, HeroSetting hero) => LinesOf(hero).Any(line => tables.Dialog.Find(line) != null);

    /// <summary>The greeting, and the answers to a touch.</summary>
    private static IEnumerable<uint> LinesOf(HeroSetting hero) =>
        Enumerable.Range((int)FirstAnswer, (int)(LastAnswer - FirstAnswer + 1)).Select(line => (uint)line).Prepend(Greeting).Select(line => LineOf(hero, line));

    private static uint LineOf(HeroSetting hero, uint line) => (hero.Id * LinesOfHero) + line;
}
