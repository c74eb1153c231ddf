using GameCore.BattleGameCore;
using Vyr.Engine;
using Vyr.Hub;

namespace BattleSpace;

// PENDING(result): only the way in, which the battle's window and the talk after a first win call behind the loading overlay.
public sealed partial class BattleResult : GameComponent
{
    /// <summary>Makes the screen, lets it survive the change of scenes and gives it the answer.</summary>
    public static void Open(M2C_BattleFinish receive) => Routine.StartFree(Service<LoadingCanvas>().LoadScene(MainScreen.SceneName));
}
