namespace Assets.Modules.Battle;

/// <summary>A copy of what is known of a player in a battle.</summary>
public class BPlayerData
{
    public byte cSide;
    public long lPlayerAID;
    public bool bNPC;
    public string pName = "";
    public string pNickName = "";
    public byte cNameSub;
    public int nLevel;
    public bool bAuto;
}
