using GameCore;
using Vyr.Engine;
using Vyr.Sound;

namespace Vyr.Hub;

public sealed partial class MainScreen
{
    private const string FirstBgm = "vyr03";
    private const string LaterBgm = "vyr04";

    private Routine? m_PlayBgmCor;

    /// <summary>Plays the hub's music, which changes when the player has come far enough.</summary>
    public void PlayBGM()
    {
        m_PlayBgmCor?.Stop();
        m_PlayBgmCor = StartRoutine(PlayWhenReady());
    }

    private System.Collections.IEnumerator PlayWhenReady()
    {
        yield return Wait.Until(() => GData.Instance.GetService<SoundManager>() != null);
        var isLater = Settings.SysValS.Find((uint)SysValSetting.ID.ChangeBGM_PreStage) is { } row
            && uint.TryParse(row.pSpVal, out var stage)
            && MapManager.GetStage(stage) is { Rate: not 0 };
        Service<SoundManager>().PlayBgm(isLater ? LaterBgm : FirstBgm);
    }
}
