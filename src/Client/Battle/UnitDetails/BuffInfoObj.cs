/*
 * Fills one row of the status list from a buff and switches the row on; a buff that is null or has
 * no data leaves the row as it was.
 */
using Assets.Modules.Battle;
using Vyr.Engine;

namespace BattleSpace;

/// <summary>One effect on a unit: what it does, and for how many turns more.</summary>
public sealed class BuffInfoObj : Component
{
    [Wired] private Image Icon = null!;
    [Wired] private Text Name = null!;
    [Wired] private Text Comment = null!;
    [Wired] private SceneObject RoundArea = null!;
    [Wired] private Text Round = null!;

    public Atlas? IconBuffAtlas { get; set; }

    public void SetData(BBuff? buff)
    {
        if (buff?.XmlData is not { } row)
            return;
        Object.Active = true;
        Icon.Show(IconBuffAtlas?[row.Icon]);
        (Name.Content, Comment.Content) = (row.Name, row.Comment);
        // Hides the turns of a permanent effect, though their text is still written below.
        RoundArea.Active = !buff.Permanent;
        Round.Content = $"{buff.DurTime}";
    }
}
