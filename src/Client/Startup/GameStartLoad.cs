using System.Collections;
using Vyr.Engine;
using Vyr.Startup;

namespace Assets.GameStartLoadSpace;

/// <summary>Everything that must be there before anyone can sign in: where the servers are, the game data and the pictures.</summary>
public class GameStartLoad
{
    private const uint OkString = 103;

    /// <summary>Holds a routine for good, as a message that the game can't get past does.</summary>
    internal static readonly IWaitable Forever = Wait.Until(() => false);

    /// <summary>Runs the steps one after the other. A step that fails shows why and never ends.</summary>
    /// <param name="host">Runs the downloads that go on side by side.</param>
    public IEnumerator Run(Component host, LocalStringSetting localString, ICallInfo? callInfo)
    {
        yield return new GamePathSettingLoad().PathSettingLoad(localString, callInfo);
        yield return new GameVersionCheck().VersionCheck(localString, callInfo);
        var settings = new GameSettingLoad();
        yield return settings.SettingLoad(localString, callInfo);
        yield return new GameBundleLoad().CheckLoadSettingsAndBundle(host, localString, settings.SettingLoadInfo, callInfo);
        var problem = "";
        yield return OwnServer.WaitUntilOpen(error => problem = error);
        if (problem.Length > 0)
            yield return StopWith(problem, localString, callInfo);
    }

    /// <summary>For tools that start on their own scene.</summary>
    public IEnumerator Run(Component host) => Run(host, new GameStartLoadTempCall());

    public IEnumerator Run(Component host, GameStartLoadTempCall callInfo)
    {
        LocalStringSetting localString = null!;
        yield return LocalStringSetting.LoadSetting(loaded => localString = loaded);
        yield return Run(host, localString, callInfo);
    }

    /// <summary>Says why the game can't go on, and holds the start-up here. The button ends the program.</summary>
    internal static IEnumerator StopWith(string reason, LocalStringSetting localString, ICallInfo? callInfo)
    {
        EngineLog.Warning($"The start-up stops: {reason}");
        callInfo?.SetAlert(reason, localString.GetString(OkString), Loop.Quit);
        yield return Forever;
    }

    /// <summary>Says something and waits until the player has read it.</summary>
    internal static IEnumerator Tell(string text, LocalStringSetting localString, ICallInfo? callInfo)
    {
        if (callInfo == null)
            yield break;
        var isRead = false;
        callInfo.SetAlert(text, localString.GetString(OkString), () => isRead = true);
        yield return Wait.Until(() => isRead);
    }
}
