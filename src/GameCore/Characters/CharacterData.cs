using Norv.Network.Protocols;

namespace GameCore.CharactersGameCore;

/// <summary>The player character.</summary>
public class CharacterData : ProtocolBase
{
    public Guid Id;
    public string Name = "";
    public int Level;
    public long Exp;
    public DateTime LevelUpTime;
    public string Description = "";

    /// <summary>The hero that stands for the character.</summary>
    public uint SetHeroSettingId;

    /// <summary>Finished main tutorial groups.</summary>
    public byte TStep;

    /// <summary>One bit for each side tutorial, the lowest for group 1.</summary>
    public long TFlag;

    /// <summary>The story flag reached.</summary>
    public uint MainTalkFlag;

    public uint EventPointFlag;
    public int TotalLoginCount;
    public int ContinueLoginCount;
    public int CycleLoginCount;
    public string TimeLimitShopIds = "";
    public DateTime TimeLimitShopCloseTime;

    /// <summary>No chat until then.</summary>
    public DateTime SilentTime;

    public DateTime CreateTime;

    /// <summary>The guild.</summary>
    public Guid? GID;

    public uint DonatedNum;

    /// <summary>This login; daily limits are counted from it.</summary>
    public DateTime LoginTime;

    /// <summary>How many level-up awards were taken.</summary>
    public int LvUpAwardIndex;

    public string InviteId = "";
    public SkipTutorialState SkipTutorial;
    public DateTime DungeonTime;
    public int DungeonCount;
    public int DungeonClear;

    /// <summary>1 while a notice of the server waits to be shown.</summary>
    public byte AlertShow;

    public enum SkipTutorialState : byte
    {
        None = 0,
        NoSkipTutorial = 1,
        SkipTutorial = 2,
    }
}
