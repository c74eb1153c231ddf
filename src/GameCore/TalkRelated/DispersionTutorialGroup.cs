namespace GameCore.TalkRelatedGameCore;

/// <summary>The side tutorials, each shown when its place is first entered.</summary>
public enum DispersionTutorialGroup
{
    None = 0,
    Village = 1,
    Shop = 2,
    Battle1 = 3,
    DailyStage = 4,
    History = 5,
    Guild = 6,
    MainDifficult = 7,
    MonsterPVP = 8,
    HeroEquip = 9,
    Badge = 10,
    HeroSkill = 11,
    HeroExceed = 12,
    HeroFrag = 13,
    Warehouse = 14,
    Quest = 15,
    CharacterInfo = 16,
    Chat = 17,
    JoinGuild = 18,
}
