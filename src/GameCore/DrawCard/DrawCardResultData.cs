using Norv.Network.Protocols;

namespace GameCore.DrawCardGameCore;

/// <summary>One drawn hero.</summary>
public class DrawCardResultData : ProtocolBase
{
    public uint HeroId;
    public uint Star;

    /// <summary>The player did not have this hero.</summary>
    public bool IsNew;
}
