namespace Assets.Modules.Battle;

/// <summary>The part that a skill plays for the unit that has it.</summary>
public enum BSKType : byte
{
    None = 0,

    /// <summary>The normal attack.</summary>
    AtkSkill = 1,

    /// <summary>Learned by a hero or monster.</summary>
    HeroSKill = 2,

    /// <summary>From the first badge.</summary>
    BadgeSkill1 = 3,

    /// <summary>From a later badge.</summary>
    BadgeSkill2 = 4,

    /// <summary>Needs a full special gauge.</summary>
    SPSKill = 5,

    TalentSKill = 6,

    /// <summary>Paid by the whole side.</summary>
    TacticsSkill = 7,

    BadgePassiveSkill = 8,
}
