using Vyr.Engine;
using Vyr.Ui.Tabs;

namespace Vyr.Tools;

/// <summary>A tab whose caption has another look while it is selected.</summary>
public sealed class DialogEditorMainTabBtn : TabBtn
{
    [Wired] private Text SelectText = null!;

    public override void Init(string pText, int nIndex, TabBox tabBox)
    {
        base.Init(pText, nIndex, tabBox);
        SelectText.Content = pText;
    }
}
