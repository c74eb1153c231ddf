namespace GameCore.IAPGameCore;

/// <summary>The store whose catalogue a product belongs to.</summary>
public enum Platform : byte
{
    Test = 0,
    Apple_Store = 1,
    Google_Play = 2,
    MyCardWeb = 3,
    MyCardAndroid = 4,
}
