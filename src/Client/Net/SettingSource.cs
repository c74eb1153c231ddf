namespace Vyr.Net;

/// <summary>Where the game data come from.</summary>
public enum SettingSource : byte
{
    LocalResourcesXmlFiles = 0,
    LocalResourcesSerializeFile = 1,
    WebPathOfXmlFiles = 2,
    WebPathOfSerializeFile = 3,

    /// <summary>One file, whose address the path setting gives.</summary>
    FromPathSettingOfSerializeFile = 4,
}
