namespace Assets.Modules.Setting;

/// <summary>One choice of how a window sorts or filters its list.</summary>
public class OrderSetData
{
    public int nWndIndex;
    public byte cForType;
    public byte cShowType;
    public byte cValue;

    public OrderSetData()
    {
    }

    /// <summary>Reads what <see cref="ToString"/> wrote, as far as it can be read.</summary>
    public OrderSetData(string pValue)
    {
        if (pValue.Split('-') is [var window, var forType, var showType, var value]
            && int.TryParse(window, out nWndIndex) && byte.TryParse(forType, out cForType) && byte.TryParse(showType, out cShowType))
            _ = byte.TryParse(value, out cValue);
    }

    public override string ToString() => $"{nWndIndex}-{cForType}-{cShowType}-{cValue}";
}
