/*
 * Holds the codes of spoken lines and joins them with the id of a speaker to a name. The codes are
 * strings because their leading zeros belong to the name.
 */
namespace Vyr.Units;

/// <summary>Names of the lines that are spoken, one for each occasion.</summary>
internal static class Voices
{
    public const string FirstDrawCard = "0003";
    public const string FirstDrawCard2 = "0004";
    public const string BattleReady = "0015";
    public const string Atk1 = "0016";
    public const string Atk2 = "0017";
    public const string BadgeSkillForAlly = "0018";
    public const string BadgeSkillForEnemy = "0019";
    public const string Skill1 = "0020";
    public const string Skill2 = "0021";
    public const string Aoyi = "0022";
    public const string Tactic = "0023";
    public const string Dead = "0024";
    public const string BattleWin = "0025";
    public const string BattleLose = "0026";
    public const string LevelUp = "0027";
    public const string Exceed1 = "0028";
    public const string Exceed2 = "0029";
    public const string Hurt = "0033";
    public const string StandBy = "0039";
    public const string Buffed = "0040";

    /// <summary>
    /// The id appears twice, as the folder and at the start of the name: id 12 with Dead gives
    /// "12/120024".
    /// </summary>
    public static string Of(uint id, string line) => $"{id}/{id}{line}";
}
