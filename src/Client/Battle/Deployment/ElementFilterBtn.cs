/*
 * Shows one element as a button and passes itself to OnClick when pressed; it neither filters nor
 * changes IsSelect by itself, which is left to the listener.
 */
using System.Numerics;
using GameCore.HerosGameCore;
using Vyr.Engine;
using Vyr.Units;

namespace BattleSpace;

/// <summary>Narrows the party's lists to one element, or shows all.</summary>
public sealed class ElementFilterBtn : Component
{
    [Wired(".")] private Button Btn = null!;
    [Wired] private SceneObject Select = null!;
    [Wired] private Image BG = null!;
    [Wired] private SceneObject AllElement = null!;
    [Wired] private Sprite WhiteCircle = null!;
    [Wired] private Atlas ElementAtlas = null!;

    public event Action<ElementFilterBtn>? OnClick;

    public HeroElement Element { get; private set; }

    public bool IsSelect { get => Select.Active; set => Select.Active = value; }

    public void SetData(HeroElement element)
    {
        Element = element;
        // A value beyond Dark is still stored in Element, but the button keeps its former look.
        if (element > HeroElement.Dark)
            return;
        // None stands for no filter and gets a plain circle, tinted black and slightly larger than
        // the element pictures.
        var isAll = AllElement.Active = element == HeroElement.None;
        if (isAll)
            BG.Show(WhiteCircle);
        else
            BG.ShowAttrPic(element, ElementAtlas);
        (BG.Box.Size, BG.Color) = isAll ? (new Vector2(32), Color.Black) : (new Vector2(28), Color.White);
    }

    protected override void OnCreated() => Btn.Clicked = () => OnClick?.Invoke(this);
}
