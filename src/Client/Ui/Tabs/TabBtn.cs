using System.Numerics;
using Vyr.Engine;

namespace Vyr.Ui.Tabs;

/// <summary>A tab: it shows whether it is selected and tells when it is clicked.</summary>
public class TabBtn : Component
{
    /// <summary>What shows while the tab is not selected.</summary>
    [Wired] public SceneObject? m_BG;

    /// <summary>The tab's index in its box.</summary>
    public int m_nIndex;

    [Wired] public Text? m_BtnVal;

    [Wired] public Image? m_Pic;

    /// <summary>What shows while the tab is selected. A tab without it never looks selected.</summary>
    [Wired] public Image? m_SelectPic;

    [Wired] public Button? m_Btn;

    /// <summary>A mark that calls for attention; the window that owns the tab sets it.</summary>
    [Wired] public SceneObject? m_AlertObj;

    [Wired] public Text? m_AlertVal;

    private const float CaptionMargin = 10;

    private bool bSelect;

    public event Action<TabBtn>? OnClickTab;

    public bool m_bSelect
    {
        get => bSelect;
        set
        {
            bSelect = value;
            if (m_SelectPic.Alive())
                m_SelectPic.Object.Active = value;
            if (m_BG.Alive())
                m_BG.Active = !value;
        }
    }

    /// <summary>Whether the tab can be clicked.</summary>
    public bool IsBtnEnable
    {
        get => m_Btn is { Enabled: true };
        set
        {
            if (m_Btn.Alive())
                m_Btn.Enabled = value;
        }
    }

    public virtual void SetSlt(bool bSlt)
    {
        if (m_SelectPic.Alive())
            m_bSelect = bSlt;
    }

    public virtual void Init(SceneObject Parent, string pText, int nIndex)
    {
        Object.SetParent(Parent);
        m_nIndex = nIndex;
        if (m_BtnVal == null)
            return;
        m_BtnVal.Content = pText;
        // A long caption shrinks instead of running into the next tab.
        m_BtnVal.ReSetSize(MathF.Min(m_BtnVal.PreferredWidth, Box.Size.X - CaptionMargin * 2), 0);
    }

    /// <summary>Joins a tab box with a size that differs from the box's own by the offsets.</summary>
    public virtual void Init(string pText, int nIndex, TabBox tabBox, int offsetW, int offsetH)
    {
        Init(pText, nIndex, tabBox);
        SetWidthHeight((int)tabBox.CellSize.X + offsetW, (int)tabBox.CellSize.Y + offsetH);
    }

    public virtual void Init(string pText, int nIndex, TabBox tabBox)
    {
        Init(tabBox.m_BtnGrid.Object, pText, nIndex);
        tabBox.AddTabBtn(this);
    }

    public void SetWidthHeight(int nWidth, int nHeight)
    {
        var size = new Vector2(nWidth, nHeight);
        Box.Size = size;
        if (m_Pic.Alive())
            m_Pic.Box.Size = size;
        if (m_SelectPic.Alive())
            m_SelectPic.Box.Size = size;
        if (m_BtnVal == null)
            return;
        m_BtnVal.Wrap = true;
        m_BtnVal.Box.Size = size;
    }

    protected override void OnStart()
    {
        if (m_Btn != null)
            m_Btn.Clicked += () => OnClickTab?.Invoke(this);
    }
}
