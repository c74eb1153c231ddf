namespace GameCore.HeroEquipsGameCore;

/// <summary>What strengthening a piece of equipment uses up.</summary>
public class Material
{
    public uint SettingId;
    public uint Count;
}
