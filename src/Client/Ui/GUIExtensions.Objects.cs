using Vyr.Engine;
using Vyr.Hub;

namespace Vyr.Ui;

public static partial class GUIExtensions
{
    private const string EffectTag = "Effect";

    public static void SetLayer(this SceneObject root, int layer) => root.SetLayerOfAll(layer);

    public static void MoveInHierarchy(this SceneObject target, int delta) => target.SiblingIndex += delta;

    /// <summary>Lets a box that fills a map window reach over the margins that a wide screen leaves beside it.</summary>
    public static void SetRectTransformByScreenDiff(this Box? box)
    {
        if (box.OrNone() is not { } wide || MainScreen.Instance is not { StatusAreaScreenDiff: var margin })
            return;
        wide.OffsetMin = wide.OffsetMin with { X = -margin };
        wide.OffsetMax = wide.OffsetMax with { X = margin };
    }

    public static void SetImageMaskByScreenDiff(this Image? image) => image.OrNone()?.Box.SetRectTransformByScreenDiff();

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
