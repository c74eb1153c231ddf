/*
 * Lets the same rules work on a character however it is kept. Each property can be written,
 * because LoadData in CharacterBaseExtensions fills them all from a CharacterData and ToData reads
 * them all back; the chat checks only read SilentTime.
 */
namespace GameCore.CharactersGameCore;

/// <summary>The character as the rules see it, on the client and on the server.</summary>
public interface ICharacterBase
{
    Guid Id { get; set; }
    string Name { get; set; }
    int Level { get; set; }
    long Exp { get; set; }
    DateTime LevelUpTime { get; set; }
    string Description { get; set; }
    uint SetHeroSettingId { get; set; }
    byte TStep { get; set; }
    /// <summary>
    /// A bit mask, not a count: with side tutorials 1 and 3 finished it is 1 + 4 = 5.
    /// </summary>
    long TFlag { get; set; }
    uint MainTalkFlag { get; set; }
    uint EventPointFlag { get; set; }
    int TotalLoginCount { get; set; }
    int ContinueLoginCount { get; set; }
    /// <summary>
    /// Exchanged with CharacterData.CycleLoginCount, in spite of the other name.
    /// </summary>
    int NotContinueLoginCount { get; set; }
    string TimeLimitShopIds { get; set; }
    DateTime TimeLimitShopCloseTime { get; set; }
    DateTime SilentTime { get; set; }
    DateTime CreateTime { get; set; }
    uint DonatedNum { get; set; }
    int LvUpAwardIndex { get; set; }
    string InviteId { get; set; }
    CharacterData.SkipTutorialState SkipTutorial { get; set; }
    DateTime DungeonTime { get; set; }
    int DungeonCount { get; set; }
    int DungeonClear { get; set; }
    byte AlertShow { get; set; }
    Guid? GID { get; set; }
    DateTime LoginTime { get; set; }
}
