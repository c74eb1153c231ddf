using Vyr.Engine;
using Vyr.Ui.Tabs;

namespace SettingSpace;

/// <summary>One side of a choice between on and off.</summary>
public sealed class SettingSltBtn : TabBtn
{
    /// <summary>The caption while the side is chosen.</summary>
    [Wired] private Text SelectText = null!;

    public override void Init(string pText, int nIndex, TabBox tabBox)
    {
        base.Init(pText, nIndex, tabBox);
        SelectText.Content = pText;
        SelectText.ReSetSize(0, 0);
    }
}
