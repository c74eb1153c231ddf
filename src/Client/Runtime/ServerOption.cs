using Norv.Loggers;

namespace Vyr.Runtime;

/// <summary>Where the game's data, assets and server come from. Ships with the program; the path setting is added at every start.</summary>
public partial class ServerOption
{
    /// <summary>Folder of the game-data tables in the built-in resources.</summary>
    public const string SETTING_RES_PATH = "setting/TW/";

    private const string LocalServer = "http://localhost/vyr/";

    public string PathSettingUrl = "Assets/PathSetting/path_setting.json";

    /// <summary>Refuse to start with another version than the path setting asks for.</summary>
    public bool DetectVersion = true;

    public SettingSource SettingSource;
    public bool SettingSerializeCompressed = true;

    /// <summary>Pass phrase of the serialized game data; none for a plain file.</summary>
    public string SettingSerializeSecret = "";

    /// <summary>The serialized game data, or the folder of its tables.</summary>
    public string SettingUrl = LocalServer + "setting.dat";

    public AssetSource AssetLoaderSource;
    public string AssetBundleUrl = LocalServer + "res";

    /// <summary>Seconds.</summary>
    public int AssetBundleDownloadTimeout = 30;

    public string SettingVerNameAdd = "";

    /// <summary>What the server side says at this start; none before it was loaded.</summary>
    public PathSetting? PathSettingData { get; set; }

    /// <summary>Takes over the addresses that the path setting decides.</summary>
    public void LoadPathSetting(PathSetting? pathSetting)
    {
        PathSettingData = pathSetting;
        if (SettingSource == SettingSource.FromPathSettingOfSerializeFile)
        {
            SettingUrl = Require(pathSetting, "SettingSource.FromPathSettingOfSerializeFile").SettingUrl;
            Logger.Instance.Notice("LoadPathSetting SettingUrl: {0}", SettingUrl);
        }
        if (AssetLoaderSource == AssetSource.FromPathSetting)
        {
            AssetBundleUrl = Require(pathSetting, "AssetSource.FromPathSetting").AssetBundleUrl;
            Logger.Instance.Notice("LoadPathSetting AssetBundleUrl: {0}", AssetBundleUrl);
        }
    }

    /// <summary>Address of the small file that tells the version of a settings file: "setting.dat" has "settingVer.txt".</summary>
    public static string SettingToVerPatch(string settingPath)
    {
        var dot = settingPath.LastIndexOf('.');
        return dot <= settingPath.LastIndexOf('/') ? settingPath : settingPath[..dot] + "Ver.txt";
    }

    private static PathSetting Require(PathSetting? pathSetting, string source) =>
        pathSetting ?? throw new ArgumentNullException(nameof(pathSetting), $"LoadPathSetting {source} require path setting not null");
}
