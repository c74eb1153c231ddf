using System.Text.Json;
using Norv.Utilities;
using Vyr.Engine;

namespace Vyr.SignIn;

/// <summary>How the player signed in last, kept on this device. The account's name lets anyone in: never show or log it.</summary>
public class LoginInfo
{
    private const string FireBaseLoginInfoPlayerPrefsKye = "FireBaseLoginInfoPlayerPrefsKye";

    /// <summary>What the provider calls the player, or the name that was typed.</summary>
    public string AccountName = "";

    public ThirdPartySignInPlatform SignInPlatform;
    public int SelectServerIndex;

    public static LoginInfo? GetFireBaseLoginInfo()
    {
        var stored = Preferences.GetText(FireBaseLoginInfoPlayerPrefsKye);
        if (stored.Length == 0)
            return null;
        try
        {
            return PlainJson.Read<LoginInfo>(stored);
        }
        catch (JsonException)
        {
            EngineLog.Error("Trans FireBaseLoginInfo Fail");
            return null;
        }
    }

    /// <returns>Whether it will be there at the next start.</returns>
    public static bool SetFireBaseLoginInfo(LoginInfo info) => Store(PlainJson.Write(info));

    public static void ClearFireBaseLoginInfo() => Store("");

    private static bool Store(string text)
    {
        // What this window remembers may have been replaced by another.
        Preferences.Refresh();
        Preferences.Set(FireBaseLoginInfoPlayerPrefsKye, text);
        return Preferences.Flush();
    }
}
