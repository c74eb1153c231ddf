/*
 * Shows one GenePlace as an icon and a level, and passes itself to OnClickGeneSlot when pressed. A
 * press doesn't highlight it; the owner does that through IsSelect.
 */
using GameCore;
using Vyr.Engine;

namespace MonsterSpace;

/// <summary>The button of a place for a gene.</summary>
public sealed class GeneSlot : GameComponent
{
    private const uint LevelString = 20;

    [Wired(".")] private Button MyButton = null!;
    [Wired] private Image Icon = null!;
    [Wired] private Text Level = null!;
    [Wired] private SceneObject Select = null!;

    public Action<GeneSlot>? OnClickGeneSlot { get; set; }

    public GenePlace? Place { get; private set; }

    public bool IsSelect
    {
        set => Select.Active = value;
    }

    public void SetData(GenePlace place)
    {
        Place = place;
        Icon.Load(place.IconPath);
        // A locked place has no gene, so the text is emptied and no level of an earlier monster
        // stays.
        Level.Content = place.Gene is { } gene ? Settings.Strings.Format(LevelString, gene.Level) : "";
    }

    protected override void OnCreated() => MyButton.Clicked = () => OnClickGeneSlot?.Invoke(this);
}
