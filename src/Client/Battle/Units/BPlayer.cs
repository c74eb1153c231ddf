/*
 * Keeps a battle side's player as mutable state, filled by the constructor, and hands it out as
 * snapshots.
 */
namespace Assets.Modules.Battle;

/// <summary>Who plays a side of a battle.</summary>
public class BPlayer(byte cSide, long lPlayerAID, bool bNPC, string pName, byte cNameSub, int nLevel)
{
    public byte m_cSide = cSide;
    public long m_lPlayerAID = lPlayerAID;
    public bool m_bNPC = bNPC;
    public string m_pName = pName;

    /// <summary>Tells players of the same name apart.</summary>
    public byte m_cNameSub = cNameSub;

    public int m_nLevel = nLevel;
    /// <summary>
    /// Not a constructor argument, so it is false until set from outside.
    /// </summary>
    public bool m_bAuto;

    public uint uEPVerify { get; set; }

    /// <summary>
    /// Builds a new object on each call, so later changes here don't reach it; uEPVerify isn't
    /// carried over, and pNickName stays "".
    /// </summary>
    public BPlayerData GetData() => new()
    {
        cSide = m_cSide,
        lPlayerAID = m_lPlayerAID,
        bNPC = m_bNPC,
        pName = m_pName,
        cNameSub = m_cNameSub,
        nLevel = m_nLevel,
        bAuto = m_bAuto,
    };
}
