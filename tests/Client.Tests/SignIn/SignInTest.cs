/*
 * Gives a test the game's services, the sample content and a running practice server, and takes
 * them down again in Dispose. The constructor starts the server first, because the client's option
 * needs its port, then sets up the global services and adds the loading canvas. Derived tests
 * fetch services with Get, log in with LogIn, and cut or restore the connection with StopServer
 * and RestartServer.
 */
using Assets.Modules.Characters;
using Client.Tests.Practice;
using Engine.Tests;
using GameCore;
using GameCore.Tests.Sample;
using Microsoft.Extensions.DependencyInjection;
using Norv.Services;
using PracticeServer;
using Vyr.Engine;
using Vyr.Net;
using Vyr.Runtime;
using Vyr.SignIn;

namespace Client.Tests.SignIn;

/// <summary>The program's services with the sample game, and a practice server for them.</summary>
public abstract class SignInTest : EngineTest
{
    private readonly ContentFolder _content = new(ContentFolder.FindRoot()!);
    /// <summary>
    /// The folder belongs to the test and not to one server, so accounts outlive a stop and a
    /// restart.
    /// </summary>
    private readonly string _folder = Directory.CreateTempSubdirectory("sign-in").FullName;
    private readonly int _port;

    protected SignInTest()
    {
        Asset.AddSource(_content);
        Asset.LoadsAtOnce = true;
        // Port 0 lets the system pick a free port. The number is kept, because a restarted server
        // must listen where the option already points.
        Server = StartServer(0);
        _port = Server.Address.Port;
        var option = new ServerOption
        {
            PathSettingData = new() { ServerLinks = [new() { HostName = "Here", Host = Server.Address.Host, Port = (ushort)_port }] },
        };
        GData.Instance = new GData();
        GData.Instance.ConfigureGlobalServices(services => services.AddGame().AddSingleton(option).AddSingleton(SampleData.Settings));
        Routine.StartFree(LoadingCanvas.AddLoadingCanvasInService());
    }

    protected PracticeServerHost Server { get; private set; }

    protected Character Character => Get<Character>();

    protected Network Network => Get<Network>();

    protected static GameSettingContext Settings => SampleData.Settings;

    protected static T Get<T>()
        where T : notnull => GData.Instance.GetRequiredService<T>();

    protected static void StepUntil(Func<bool> condition) => PracticeClient.StepUntil(condition);

    /// <summary>
    /// Starts the login and steps the game until the routine has reported; a null outcome means
    /// that no report has come yet. The action runs once between the start and the stepping, so a
    /// test can disturb a login under way.
    /// </summary>
    protected bool LogIn(string account, Action? whileWaiting = null)
    {
        bool? outcome = null;
        Routine.StartFree(LoginExtend.LoginRoutine(account, 0, Network, Character, Settings, (success, _) => outcome = success));
        whileWaiting?.Invoke();
        StepUntil(() => outcome != null);
        return outcome!.Value;
    }

    protected void StopServer() => Server.Dispose();

    /// <summary>Brings the server back where the client looks for it.</summary>
    protected void RestartServer() => Server = StartServer(_port);

    public override void Dispose()
    {
        Asset.RemoveSource(_content);
        Asset.LoadsAtOnce = false;
        Preferences.Close();
        base.Dispose();
        // The server must be down before its data folder is deleted. After a StopServer without a
        // restart, this disposes the same host a second time.
        Server.Dispose();
        GData.Instance.DisposeGlobalService();
        Directory.Delete(_folder, true);
    }

    private PracticeServerHost StartServer(int port) =>
        PracticeServerHost.Start(new() { SettingPath = SampleData.Tables, DataFolder = _folder, Port = port });
}
