using System.Numerics;
using Vyr.Engine;

namespace Vyr.Ui.Tabs;

/// <summary>A tab with a picture, words below it and a time limit.</summary>
public sealed class CommonPicTabBtn : TabBtn
{
    private static readonly Vector2 LoadedIconSize = new(44);

    [Wired] public Image Icon = null!;

    /// <summary>The picture while the tab is selected.</summary>
    [Wired] public Image SelectIcon = null!;

    /// <summary>The caption while the tab is selected.</summary>
    [Wired] public Text? SelectText;

    /// <summary>How long the tab's offer lasts; the window that owns the tab sets it.</summary>
    [Wired] public Text? LimitTime;

    /// <summary>Says that something can be done behind the tab.</summary>
    [Wired] public SceneObject? AlertObj;

    public override void Init(string pText, int nIndex, TabBox tabBox)
    {
        base.Init(pText, nIndex, tabBox);
        if (SelectText != null)
        {
            SelectText.Content = pText;
            SelectText.ReSetSize(0, 0);
        }

        if (LimitTime != null)
        {
            LimitTime.Content = "";
            LimitTime.Object.Active = false;
        }

        Object.LocalScale = Vector3.One;
        Object.Active = true;
    }

    /// <summary>Takes both pictures from an atlas, by names that end in the tab's index.</summary>
    public void SetPic(Atlas atlas, string iconKey, string selectIconKey) =>
        SetMonsterPagePic(atlas, $"{iconKey}{m_nIndex}", $"{selectIconKey}{m_nIndex}");

    /// <summary>Takes both pictures from an atlas.</summary>
    public void SetMonsterPagePic(Atlas atlas, string iconKey, string selectIconKey)
    {
        Icon.SetImage(atlas[iconKey]);
        SelectIcon.SetImage(atlas[selectIconKey]);
    }

    /// <summary>Loads one picture for both looks.</summary>
    public void SetPic(string iconPath)
    {
        foreach (var icon in new[] { Icon, SelectIcon })
        {
            icon.Box.Size = LoadedIconSize;
            icon.Load(iconPath);
        }
    }
}
