using BattleSpace;
using Vyr.Ui;

namespace Client.Tests.Battle.Window;

public sealed class TurnFlowTests : BattleFlowTest
{
    [Fact]
    public void TheEnemyPlaysBetweenTwoRounds()
    {
        Enter();
        Launch();
        Player.Press<BattleWnd>("TurnEndButton");
        Player.Press<AlertYesNo>("OKClickBtn");
        AwaitTurn(2);
        Assert.Equal($"2/{Wnd.m_StageSetting.RoundLimit}", Player.Read<BattleWnd>("Round"));
    }
}
