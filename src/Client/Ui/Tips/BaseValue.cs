namespace Vyr.Ui;

/// <summary>The colours that texts give to elements, bonuses and changes of resources.</summary>
public static class BaseValue
{
    public const string FireColorCode = "#FF5151";
    public const string WaterColorCode = "#38E5FF";
    public const string EarthColorCode = "#FF9057";
    public const string AirColorCode = "#82FF67";
    public const string LightColorCode = "#FFD84C";
    public const string DarkColorCode = "#FF29FF";
    public const string BounsColorCode = "#FFFF00";
    public const string ResPlusColorCode = "#17F5AC";
    public const string ResMinusColorCode = "#F66262";
}
