using Norv.Services;
using Vyr.Engine;
using Vyr.Tools.Preview;

namespace Client.Tests.Battle;

/// <summary>The content and the game's services, for tests that open a <see cref="SampleBattle"/>.</summary>
public abstract class StageTest : Engine.Tests.EngineTest
{
    protected static readonly ContentFolder Content = new(ContentFolder.FindRoot()!);

    protected StageTest()
    {
        ComponentTypes.Register(typeof(BattleSpace.BattleBase).Assembly);
        Asset.AddSource(Content);
        Asset.LoadsAtOnce = true;
        SampleGame.Start();
    }

    public override void Dispose()
    {
        Loop.End();
        GData.Instance.DisposeGlobalService();
        Asset.RemoveSource(Content);
        Asset.LoadsAtOnce = false;
        base.Dispose();
    }
}
