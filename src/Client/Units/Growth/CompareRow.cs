using GameCore;
using Vyr.Engine;
using Vyr.Units;

namespace HeroSpace;

/// <summary>One number before and after; what has grown is green.</summary>
public sealed class CompareRow : Component
{
    [Wired] private Image Icon = null!;
    [Wired] private Text Name = null!;
    [Wired] private Text Before = null!;
    [Wired] private SceneObject Arrow = null!;
    [Wired] private Text After = null!;

    /// <param name="next">Nothing for a number that has no future.</param>
    public void SetData(AbleEntry before, AbleEntry? next, DamageType damageType)
    {
        Icon.Load(before.GetIcon(damageType));
        Name.Content = before.GetName(damageType, GData.Instance.GetRequiredService<GameSettingContext>());
        var after = next ?? before;
        Before.Object.Active = Arrow.Active = next != null;
        Before.Content = before.Value;
        After.Content = after.Value;
        After.Color = StyleSheet.Current.ColorOf(before.Value == after.Value ? "ink" : "good");
    }
}
