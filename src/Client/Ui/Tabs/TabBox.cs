using System.Numerics;
using Vyr.Engine;

namespace Vyr.Ui.Tabs;

/// <summary>
/// A strip of tabs, one of which is selected and drawn in front of the others. The tabs may stand in the layout already,
/// or join later.
/// </summary>
public sealed class TabBox : Component
{
    /// <summary>What holds the tabs.</summary>
    [Wired] public Arranger m_BtnGrid = null!;

    /// <summary>The index of the selected tab. The value in the layout selects the first one that is shown.</summary>
    public int m_nSelect;

    private readonly SortedDictionary<int, TabBtn> m_TabBtnS = [];
    private bool m_bInit;
    private bool m_bResetPos;

    /// <summary>Raised after a click has selected a tab.</summary>
    public event Action<TabBtn>? OnClickTab;

    /// <summary>The size that tabs have unless they are told another.</summary>
    public Vector2 CellSize { get; set; } = new(160, 60);

    /// <summary>Takes a tab in; it replaces the one with the same index.</summary>
    public void AddTabBtn(TabBtn? tabBtn)
    {
        if (!tabBtn.Alive())
            return;
        m_TabBtnS[tabBtn.m_nIndex] = tabBtn;
        tabBtn.OnClickTab -= ClickTab;
        tabBtn.OnClickTab += ClickTab;
        Arranging.Now();
        m_bResetPos = true;
    }

    /// <summary>Selects a tab without telling anyone.</summary>
    public void SetSelect(int nSelect)
    {
        m_nSelect = nSelect;
        foreach (var (index, tab) in m_TabBtnS)
        {
            if (tab.Alive())
                tab.SetSlt(index == nSelect);
        }

        m_bResetPos = true;
    }

    public void SetSelect(TabBtn? sltBtn)
    {
        if (sltBtn.Alive())
            SetSelect(sltBtn.m_nIndex);
    }

    /// <summary>Does what a click on the tab does.</summary>
    public void ClickTab(TabBtn? sltBtn)
    {
        if (!sltBtn.Alive())
            return;
        SetSelect(sltBtn);
        OnClickTab?.Invoke(sltBtn);
    }

    public void ClickTab(int nIndex) => ClickTab(GetTab(nIndex));

    public TabBtn? GetTab(int nIndex) => m_TabBtnS.GetValueOrDefault(nIndex).OrNone();

    public string GetTabName(int nIndex) => GetTab(nIndex)?.m_BtnVal?.Content ?? "";

    public void DestroyAllTab()
    {
        Init();
        foreach (var tab in m_TabBtnS.Values)
            tab.OrNone()?.Object.Destroy();
        m_TabBtnS.Clear();
        Arranging.Now();
        m_bInit = false;
    }

    protected override void OnStart() => Init();

    protected override void OnUpdate()
    {
        if (m_bResetPos)
            ResetTabPos();
    }

    /// <summary>Collects the tabs that stand in the layout.</summary>
    private void Init()
    {
        if (m_bInit)
            return;
        m_bInit = true;
        foreach (var tab in m_BtnGrid.Object.GetAllBelow<TabBtn>(includeInactive: true))
            AddTabBtn(tab);
        SetSelect(m_nSelect);
    }

    /// <summary>Brings the selected tab to the front; of the others, later ones lie above.</summary>
    private void ResetTabPos()
    {
        Init();
        m_bResetPos = false;
        var depth = -1;
        foreach (var tab in m_TabBtnS.Values)
        {
            if (!tab.Alive())
                continue;
            var place = tab.Object.LocalPosition;
            tab.Object.LocalPosition = place with { Z = tab.m_nIndex == m_nSelect ? -m_TabBtnS.Count - 2 : depth };
            depth--;
        }
    }
}
