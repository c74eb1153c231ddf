namespace PracticeServer.Players;

/// <summary>Heroes that were drawn and shown, but not yet kept or paid for.</summary>
public sealed class DrawProposal
{
    public uint ShopId;
    public uint[] Heroes = [];
}
