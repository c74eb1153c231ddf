/*
 * Holds the character's values as plain properties, which LoadData fills from the server's
 * CharacterData. Setting one directly raises no signal; DataChanged comes only from Load and
 * UpdateData.
 */
using GameCore.CharactersGameCore;

namespace Assets.Modules.Characters;

public partial class Character
{
    public Guid Id { get; set; }
    public string Name { get; set; } = "";
    public int Level { get; set; }
    public long Exp { get; set; }
    public DateTime LevelUpTime { get; set; }
    public string Description { get; set; } = "";
    /// <summary>
    /// UpdateData compares this before and after loading to decide whether MainHeroChanged is
    /// raised.
    /// </summary>
    public uint SetHeroSettingId { get; set; }
    public byte TStep { get; set; }
    /// <summary>
    /// One bit for each side tutorial, read by HaveTFlag: group n uses bit n - 1, so a value of 5
    /// means that groups 1 and 3 are finished.
    /// </summary>
    public long TFlag { get; set; }
    public uint MainTalkFlag { get; set; }
    public uint EventPointFlag { get; set; }
    public int TotalLoginCount { get; set; }
    public int ContinueLoginCount { get; set; }
    public int NotContinueLoginCount { get; set; }
    public string TimeLimitShopIds { get; set; } = "";
    public DateTime TimeLimitShopCloseTime { get; set; }
    public DateTime SilentTime { get; set; }
    public DateTime CreateTime { get; set; }
    public uint DonatedNum { get; set; }
    public string InviteId { get; set; } = "";
    public CharacterData.SkipTutorialState SkipTutorial { get; set; }
    public DateTime DungeonTime { get; set; }
    public int DungeonCount { get; set; }
    public int DungeonClear { get; set; }
    public byte AlertShow { get; set; }
    public Guid? GID { get; set; }
    public DateTime LoginTime { get; set; }
}
