using Norv.Utilities;
using Vyr.Engine;

namespace Vyr.Net;

/// <summary>Where the servers and everything that is downloaded are found. Its values ship with the program.</summary>
public partial class ServerOption
{
    /// <summary>The built-in folder of the game data's tables.</summary>
    public const string SETTING_RES_PATH = "setting/TW/";

    private const string LocalServer = "http://127.0.0.1";

    /// <summary>Where a start found the servers; absent until then.</summary>
    [NotStored]
    public PathSetting? PathSettingData;

    /// <summary>The document that names the servers. Without one the program brings a practice server of its own.</summary>
    public string PathSettingUrl = "";

    /// <summary>Lets those in who hold it while the servers are being looked after; nobody without one. Never to be logged.</summary>
    public string MaintainModePassportCode = "";

    public bool DetectVersion = true;
    public SettingSource SettingSource = SettingSource.LocalResourcesXmlFiles;
    public bool SettingSerializeCompressed = true;

    /// <summary>The pass phrase of the game data's file; none leaves it unciphered. Never to be logged.</summary>
    public string SettingSerializeSecret = "";

    public string SettingUrl = LocalServer + "/vyr/setting.dat";
    public AssetSource AssetLoaderSource = AssetSource.AssetDatabase;
    public string AssetBundleUrl = LocalServer + "/vyr/res";

    /// <summary>Seconds without a sign of the server until a download fails.</summary>
    public int AssetBundleDownloadTimeout = 30;

    public string SettingVerNameAdd = "";

    /// <summary>Takes over the addresses that the path setting decides.</summary>
    public void LoadPathSetting(PathSetting? pathSetting)
    {
        PathSettingData = pathSetting;
        if (SettingSource == SettingSource.FromPathSettingOfSerializeFile)
        {
            SettingUrl = Require(pathSetting, "SettingSource.FromPathSettingOfSerializeFile").SettingUrl;
            EngineLog.Info($"LoadPathSetting SettingUrl: {SettingUrl}");
        }

        if (AssetLoaderSource == AssetSource.FromPathSetting)
        {
            AssetBundleUrl = Require(pathSetting, "AssetSource.FromPathSetting").AssetBundleUrl;
            EngineLog.Info($"LoadPathSetting AssetBundleUrl: {AssetBundleUrl}");
        }
    }

    /// <summary>The address of the small file that tells the version of the game data's file.</summary>
    public static string SettingToVerPatch(string settingPath)
    {
        var dot = settingPath.LastIndexOf('.');
        return dot < 0 || dot < settingPath.LastIndexOf('/') ? settingPath : settingPath[..dot] + "Ver.txt";
    }

    private static PathSetting Require(PathSetting? pathSetting, string source) =>
        pathSetting ?? throw new ArgumentNullException(nameof(pathSetting), $"LoadPathSetting {source} require path setting not null");
}
