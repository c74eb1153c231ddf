using BattleSpace;
using Norv.Loggers;
using Vyr.Engine;
using Vyr.Tools.Preview;

namespace Bench.Battle;

/// <summary>The game on the content as it lies there, with a player but no server. Errors go to the console.</summary>
internal sealed class OfflineGame : IDisposable
{
    private readonly ContentFolder _content = new(ContentFolder.FindRoot()!);

    public OfflineGame()
    {
        EngineLog.Written += ShowErrors;
        ComponentTypes.Register(typeof(BattleBase).Assembly);
        Asset.AddSource(_content);
        Asset.LoadsAtOnce = true;
        SampleGame.Start();
        SamplePlayer.SignIn();
    }

    public void Dispose()
    {
        Loop.End();
        Asset.RemoveSource(_content);
        EngineLog.Written -= ShowErrors;
    }

    private static void ShowErrors(LogLevel level, string text)
    {
        if (level == LogLevel.Error)
            Console.Error.WriteLine(text);
    }
}
