using Norv.Network.Protocols;

namespace GameCore.DrawCardGameCore;

public class C2M_DrawCard : ProtocolBase
{
    public DrawCardType DrawType = DrawCardType.ONE_DRAW;
    public long DrawCardId;
    public uint ShopId;

    /// <summary>Takes the result that was previewed last.</summary>
    public bool AcceptResult;
}
