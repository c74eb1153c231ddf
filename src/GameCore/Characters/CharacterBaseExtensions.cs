/*
 * Copies a character field by field between the message record CharacterData and the
 * ICharacterBase that the rules work on. LoadData writes a record into an existing character, and
 * ToData builds a record from one, so a round trip gives the same values. The two lists mirror
 * each other: a field added to the record and the interface must go into both, or it is silently
 * left behind.
 */
namespace GameCore.CharactersGameCore;

public static class CharacterBaseExtensions
{
    /// <summary>
    /// Overwrites the character in place, so whoever already holds the object sees the new state.
    /// Nothing is merged: a field left at its default in the record, such as a level of 0, replaces
    /// the character's value too.
    /// </summary>
    public static void LoadData(this ICharacterBase character, CharacterData data)
    {
        character.Id = data.Id;
        character.Name = data.Name;
        character.Level = data.Level;
        character.Exp = data.Exp;
        character.LevelUpTime = data.LevelUpTime;
        character.Description = data.Description;
        character.SetHeroSettingId = data.SetHeroSettingId;
        character.TStep = data.TStep;
        character.TFlag = data.TFlag;
        character.MainTalkFlag = data.MainTalkFlag;
        character.EventPointFlag = data.EventPointFlag;
        character.TotalLoginCount = data.TotalLoginCount;
        character.ContinueLoginCount = data.ContinueLoginCount;
        // The one pair whose names differ: CycleLoginCount in the record is NotContinueLoginCount
        // in the character. ToData turns it back the same way.
        character.NotContinueLoginCount = data.CycleLoginCount;
        character.TimeLimitShopIds = data.TimeLimitShopIds;
        character.TimeLimitShopCloseTime = data.TimeLimitShopCloseTime;
        character.SilentTime = data.SilentTime;
        character.CreateTime = data.CreateTime;
        character.DonatedNum = data.DonatedNum;
        character.LvUpAwardIndex = data.LvUpAwardIndex;
        character.InviteId = data.InviteId;
        character.SkipTutorial = data.SkipTutorial;
        character.DungeonTime = data.DungeonTime;
        character.DungeonCount = data.DungeonCount;
        character.DungeonClear = data.DungeonClear;
        character.AlertShow = data.AlertShow;
        // A null is copied like any other value, so a record without a guild clears the
        // character's guild.
        character.GID = data.GID;
        character.LoginTime = data.LoginTime;
    }

    /// <summary>
    /// Makes a new record on each call. The fields are plain values and strings, so later changes
    /// to the character don't reach it, and records taken before and after a change can be
    /// compared.
    /// </summary>
    public static CharacterData ToData(this ICharacterBase character) => new()
    {
        Id = character.Id,
        Name = character.Name,
        Level = character.Level,
        Exp = character.Exp,
        LevelUpTime = character.LevelUpTime,
        Description = character.Description,
        SetHeroSettingId = character.SetHeroSettingId,
        TStep = character.TStep,
        TFlag = character.TFlag,
        MainTalkFlag = character.MainTalkFlag,
        EventPointFlag = character.EventPointFlag,
        TotalLoginCount = character.TotalLoginCount,
        ContinueLoginCount = character.ContinueLoginCount,
        CycleLoginCount = character.NotContinueLoginCount,
        TimeLimitShopIds = character.TimeLimitShopIds,
        TimeLimitShopCloseTime = character.TimeLimitShopCloseTime,
        SilentTime = character.SilentTime,
        CreateTime = character.CreateTime,
        DonatedNum = character.DonatedNum,
        LvUpAwardIndex = character.LvUpAwardIndex,
        InviteId = character.InviteId,
        SkipTutorial = character.SkipTutorial,
        DungeonTime = character.DungeonTime,
        DungeonCount = character.DungeonCount,
        DungeonClear = character.DungeonClear,
        AlertShow = character.AlertShow,
        GID = character.GID,
        LoginTime = character.LoginTime,
    };
}
