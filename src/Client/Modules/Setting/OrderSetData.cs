namespace Assets.Modules.Setting;

/// <summary>One choice of how a window sorts or filters its list.</summary>
public class OrderSetData
{
    public int nWndIndex;
    public byte cForType;
    public byte cShowType;
    public byte cValue;
}
