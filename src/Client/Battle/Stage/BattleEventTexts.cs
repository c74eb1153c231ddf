/*
 * Builds the sentence for an event row out of numbered text templates. GetBattleEventComment first
 * prepares the pieces, which are names, round phrase, joiner and count, and then the trigger type
 * chooses which of them are put together and in what order. Pieces that do not apply are empty
 * strings, so the last step splits at blanks and joins again to leave single ones. A trigger type
 * without a case gives an empty text.
 */
using GameCore;
using GameCore.BattleGameCore;
using static GameCore.BattleGameCore.BattleEventSetting;

namespace Assets.Modules.Battle;

/// <summary>Puts into words what a battle event asks for.</summary>
public static class BattleEventTexts
{
    /// <summary>Lower numbers stand for anyone of a side, not for a unit.</summary>
    private const uint FirstUnitId = 3;

    /// <summary>As a round or a count: whichever, or all.</summary>
    private const int Any = -1;

    public static string GetBattleEventComment(this GameSettingContext settings, BattleEventSetting row)
    {
        // For ids 0, 1 and 2 the actor's name stays empty.
        var isNamed = row.TrigNPC1 >= FirstUnitId;
        var (actor, target, amount) = (isNamed ? settings.GetNPCName(row.TrigNPC1) : "", Unit(row.TargetNPC1), row.TriggerParam1A);
        // Round 3 gives text 5801 filled with 3, then text 5802; 0 and -1 give nothing.
        var round = row.Round >= 1 ? Text(5801, row.Round) + Text(5802) : "";
        // Differs from the plain round phrase only for -1, where text 5816 takes the place of the
        // number.
        var anyRound = row.Round == Any ? Text(5801, Text(5816)) + Text(5802) : round;
        var joiner = Text(5806, "");
        var count = amount >= 2 ? Text(5815, amount) : amount == Any ? Text(1815, amount) : "";
        var comment = row.TrigType1 switch
        {
            TriggerType.Adjacent or TriggerType.AdjacentOrAttack => round + Text(5808, isNamed ? actor : Text(5804), settings.GetNPCName(row.TargetNPC1)),
            TriggerType.Attack => round + (isNamed ? joiner : "") + Text(5809, actor, target),
            TriggerType.Repel => anyRound + (isNamed ? joiner : "") + Text(5810, actor, count, target),
            TriggerType.HPRateUp => anyRound + Text(5811, target, amount),
            TriggerType.HPRateDown => Joined(anyRound) + Text(5812, target, amount),
            TriggerType.Alive => Joined(round) + Text(5813, Unit(row.TrigNPC1)),
            TriggerType.GoTo or TriggerType.GoToed => Joined(round) + Text(5814, Unit(row.TrigNPC1)),
            _ => "",
        };

        // Words that are left out would leave their blanks behind.
        return string.Join(' ', comment.Split(' ', StringSplitOptions.RemoveEmptyEntries));

        string Text(uint id, params object[] values) => settings.Format(id, values);

        // Adds the joiner only behind a phrase that has words, so a sentence without a round does
        // not start with it.
        string Joined(string phrase) => phrase.Length > 0 ? phrase + joiner : "";

        string Unit(uint id) => id switch
        {
            1 => Text(5804),
            2 => Text(5805),
            _ => settings.GetNPCName(id),
        };
    }

    /// <summary>
    /// Heroes are asked first, then monsters, then enemies, so an id found in several tables takes
    /// the earliest name. An unknown id gives an empty text.
    /// </summary>
    public static string GetNPCName(this GameSettingContext settings, uint id) =>
        settings.Heros.Find(id)?.Name ?? settings.Monsters.Find(id)?.Name ?? settings.Enemys.Find(id)?.Name ?? "";
}
