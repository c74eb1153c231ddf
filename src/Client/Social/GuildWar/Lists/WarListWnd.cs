using Vyr.Engine;

namespace GuildSpace;

/// <summary>Base of the war's pop-ups, each of which is a list in a frame.</summary>
public abstract class WarListWnd : SlowPopup
{
    [Wired] protected ListView ScrollView = null!;
    [Wired("CloseBtn")] private Button BackBtn = null!;

    protected override void OnCreated() => BackBtn.Clicked = BlockBtn!.Clicked = CloseOnceShown;
}
