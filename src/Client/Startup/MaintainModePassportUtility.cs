using Vyr.Engine;

namespace Assets.GameStartLoadSpace;

/// <summary>Lets the makers in while the servers are being looked after: their devices hold a file with the agreed code.</summary>
public static class MaintainModePassportUtility
{
    public static readonly string MaintainModePassportName = "MaintainModePassport.txt";

    /// <summary>A secret of the service, so it is configured with the servers. Without one nobody is let in.</summary>
    private static string MaintainModePassportCode => GData.Instance.GetRequiredService<ServerOption>().MaintainModePassportCode;

    public static bool HasMaintainModePassport()
    {
        try
        {
            var file = Path.Combine(AppFolders.Data, MaintainModePassportName);
            return MaintainModePassportCode.Length > 0 && File.Exists(file) && File.ReadAllText(file) == MaintainModePassportCode;
        }
        catch (Exception error) when (error is IOException or UnauthorizedAccessException)
        {
            EngineLog.Error($"HasMaintainModePassport {error.Message}");
            return false;
        }
    }
}
