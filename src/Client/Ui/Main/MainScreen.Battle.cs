using GameCore.BattleGameCore;

namespace Vyr.Ui;

// The way into a battle.
public sealed partial class MainScreen
{
    private void OnBattleStart(M2C_BattleStart reply)
    {
    }
}
