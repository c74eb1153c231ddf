using Vyr.Engine;

namespace Vyr.Ui;

public static partial class GUIExtensions
{
    private const string EffectTag = "Effect";

    public static void SetLayer(this SceneObject root, int layer) => root.SetLayerOfAll(layer);

    public static void MoveInHierarchy(this SceneObject target, int delta) => target.SiblingIndex += delta;

    /// <summary>Switches the objects with the tag "Effect" below an object on or off.</summary>
    public static void FindAndCloseBattleEffect(this SceneObject target, bool on)
    {
        foreach (var child in target.Children.ToArray())
        {
            if (child.Tag == EffectTag)
                child.Active = on;
            else
                child.FindAndCloseBattleEffect(on);
        }
    }
}
