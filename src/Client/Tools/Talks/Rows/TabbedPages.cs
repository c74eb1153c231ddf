using Vyr.Engine;
using Vyr.Ui.Tabs;

namespace Vyr.Tools;

/// <summary>A tab box with its tabs and the panel that each opens. The captions and panels stand in the order of the enumeration.</summary>
public sealed class TabbedPages<TPage>
    where TPage : struct, Enum
{
    private const string TabLayout = "GUI/Tools/DialogEditor/Tab";
    private const string NoPage = "None";

    private readonly TabBox _box;
    private readonly Dictionary<TPage, SceneObject> _panels = [];

    /// <param name="clicked">Decides what a click opens; without it, the tab's own page.</param>
    public TabbedPages(TabBox box, (string Caption, SceneObject Panel)[] pages, Action<TPage>? clicked = null)
    {
        _box = box;
        foreach (var (page, (caption, panel)) in Enum.GetValues<TPage>().Where(page => $"{page}" != NoPage).Zip(pages))
        {
            var tab = Asset.Load<Template>(TabLayout)!.Copy<DialogEditorMainTabBtn>(box.Object);
            tab.Box.Size = box.CellSize;
            tab.Init(caption, IndexOf(page), box);
            _panels[page] = panel;
        }

        box.OnClickTab += tab => (clicked ?? Open)((TPage)(object)tab.m_nIndex);
        Open(Enum.Parse<TPage>(NoPage));
    }

    public TPage Current { get; private set; }

    public void Open(TPage page)
    {
        _box.SetSelect(IndexOf(page));
        foreach (var panel in _panels.Values)
            panel.Active = panel == _panels.GetValueOrDefault(page);
        Current = page;
    }

    private static int IndexOf(TPage page) => (int)(object)page;
}
