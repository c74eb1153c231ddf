namespace Vyr.Runtime;

/// <summary>Where the game data is loaded from.</summary>
public enum SettingSource : byte
{
    LocalResourcesXmlFiles = 0,
    LocalResourcesSerializeFile = 1,
    WebPathOfXmlFiles = 2,
    WebPathOfSerializeFile = 3,
    FromPathSettingOfSerializeFile = 4,
}
