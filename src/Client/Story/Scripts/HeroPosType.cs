namespace Assets.Modules.Dialog;

/// <summary>A figure's place on the stage.</summary>
public enum HeroPosType : byte
{
    Left6 = 0,
    Left5 = 1,
    Left4 = 2,
    Left3 = 3,
    Left2 = 4,
    Left1 = 5,
    Center = 6,
    Right1 = 7,
    Right2 = 8,
    Right3 = 9,
    Right4 = 10,
    Right5 = 11,
    Right6 = 12,
}
