namespace Assets.GameStartLoadSpace;

/// <summary>What is known of the game data's file before it is read: where it is, and whether it has to be downloaded.</summary>
public class LoadSettingFromSerializeUriInfoData
{
    public string Url = "";
    public string SettingVer = "";

    /// <summary>The whole file; nothing until it is here.</summary>
    public byte[]? Buffer;

    /// <summary>It is the copy that this device kept.</summary>
    public bool LoadFromFileSuccess;

    /// <summary>In bytes, for what must be downloaded.</summary>
    public long FileSize;
}
