using Vyr.Engine;
using Vyr.Sound;
using Vyr.World;

namespace Vyr.Hub;

public sealed partial class MainScreen
{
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
        Service<SoundManager>().PlayBgm(StageExtensions.HomeBgm());
    }
}
