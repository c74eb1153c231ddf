using Norv.Network.Protocols;

namespace GameCore.BattleGameCore;

/// <summary>What one hero or monster has learned.</summary>
public class GetIndependentExp : ProtocolBase
{
    public Guid Id;
    public int Exp;

    public GetIndependentExp()
    {
    }

    public GetIndependentExp(Guid id, int exp)
    {
        Id = id;
        Exp = exp;
    }
}
