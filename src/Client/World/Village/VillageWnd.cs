using System.Collections;
using GameCore.MapGameCore;
using GameCore.TalkRelatedGameCore;
using Vyr.Tutorial;

namespace MapSpace;

// PENDING(village)
[Window("GUI/Village/VillageWnd")]
public sealed class VillageWnd : Window
{
    public Action? OnClickReturnBtn { get; set; }

    public IEnumerator Show(VillageSetting village, Action? onSetDataEnd)
    {
        yield return null;
        onSetDataEnd?.Invoke();
        OnClickReturnBtn?.Invoke();
    }

    public void Hide() => Object.Active = true;

    public void UpdateCharaAni() => Object.Active = true;

    public void SetTutorialEvent(TutorialSetting step) => TutorialWnd.Instance?.NextGuide();
}
