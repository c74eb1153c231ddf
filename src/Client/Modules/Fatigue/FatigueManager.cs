/*
 * Keeps the player's fatigue data. LoadFatigueData takes the state sent for the login and marks it
 * ready; UpdateData replaces it later and raises UpdateFatigueAction.
 */
using Assets.Modules.Characters;
using GameCore;
using GameCore.FatigueGameCore;
using Vyr.Engine;

namespace Assets.Modules.Fatigue;

[AutoInject]
public class FatigueManager(GameSettingContext settings) : FatigueManagerBase(settings), ILoginDataWaitable
{
    public Signal UpdateFatigueAction { get; } = new();

    public bool LoginDataReady { get; private set; }

    public void SetLoginDataReady(bool ready) => LoginDataReady = ready;

    public override void LoadFatigueData(FatigueData? fatigueData)
    {
        // Loaded before the flag is set, so whoever sees it true finds the data in place.
        base.LoadFatigueData(fatigueData);
        LoginDataReady = true;
    }

    public void UpdateData(FatigueData? fatigueData)
    {
        // A null update keeps the old data and raises nothing.
        if (fatigueData == null)
        {
            EngineLog.Info("FatigueData is null.");
            return;
        }
        Data = fatigueData;
        UpdateFatigueAction.Raise();
    }
}
