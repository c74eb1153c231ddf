namespace Vyr.Engine;

/// <summary>
/// Knows in which order canvases and their graphics are drawn; the pointer walks the same lists backwards. The lists are
/// made anew only when objects came, went or moved within the tree.
/// </summary>
internal static class CanvasOrder
{
    private static readonly List<Canvas> Sorted = [];
    private static readonly List<CanvasItem> LooseItems = [];
    private static int _structure = -1;

    /// <summary>The canvases that sort by themselves, first drawn first. Those of cameras and the screen are mixed.</summary>
    public static List<Canvas> Canvases
    {
        get
        {
            if (_structure != Changes.Structure)
            {
                _structure = Changes.Structure;
                Collect();
            }

            return Sorted;
        }
    }

    /// <summary>What sorts by itself: graphics of the world, and those on canvases that have an order of their own.</summary>
    public static List<CanvasItem> Loose
    {
        get
        {
            _ = Canvases;
            return LooseItems;
        }
    }

    private static void Collect()
    {
        Sorted.Clear();
        LooseItems.Clear();
        foreach (var scene in Scenes.All)
            CollectRoots(scene);
        if (!Scenes.All.Contains(Scenes.Current))
            CollectRoots(Scenes.Current);
        CollectRoots(Scenes.Survivors);
        SortStably();
    }

    private static void CollectRoots(Scene scene)
    {
        foreach (var root in scene.RootList)
            Collect(root, null, null, null);
    }

    private static void Collect(SceneObject at, Canvas? canvas, CanvasGroup? group, Mask? mask)
    {
        if (!at.IsActiveInScene)
            return;
        var ownMask = mask;
        foreach (var component in at.Components)
        {
            switch (component)
            {
                case Canvas { Enabled: false }:
                    return;
                case Canvas own:
                    own.Items.Clear();
                    if (own.SortsAlone)
                    {
                        canvas = own;
                        Sorted.Add(own);
                    }

                    break;
                case CanvasGroup own:
                    own.Above = group;
                    group = own;
                    break;
                case Mask own:
                    own.Above = mask;
                    ownMask = own;
                    break;
            }
        }

        foreach (var component in at.Components)
        {
            if (component is not Graphic graphic)
                continue;
            var item = new CanvasItem(graphic, group, mask) { Canvas = canvas, OwnMask = ownMask == mask ? null : ownMask };
            if (canvas != null && !graphic.SortsAlone)
                canvas.Items.Add(item);
            else if (graphic is WorldGraphic)
                LooseItems.Add(item);
        }

        if (InOwnDepth(at.Children))
        {
            foreach (var child in at.ChildList)
                Collect(child, canvas, group, ownMask);
        }
        else
        {
            foreach (var child in at.Children.OrderByDescending(child => child.LocalPosition.Z))
                Collect(child, canvas, group, ownMask);
        }
    }

    /// <summary>Siblings draw in their order, unless one was brought forward by a smaller local z.</summary>
    private static bool InOwnDepth(IReadOnlyList<SceneObject> siblings)
    {
        for (var i = 1; i < siblings.Count; i++)
        {
            if (siblings[i].LocalPosition.Z > siblings[i - 1].LocalPosition.Z)
                return false;
        }

        return true;
    }

    /// <summary>Few and nearly sorted: insertion keeps the order of equals and makes no garbage.</summary>
    private static void SortStably()
    {
        for (var i = 1; i < Sorted.Count; i++)
        {
            var canvas = Sorted[i];
            var place = i;
            for (; place > 0 && Compare(Sorted[place - 1], canvas) > 0; place--)
                Sorted[place] = Sorted[place - 1];
            Sorted[place] = canvas;
        }
    }

    private static int Compare(Canvas a, Canvas b)
    {
        var layers = a.SortingLayer.CompareTo(b.SortingLayer);
        return layers != 0 ? layers : a.Order.CompareTo(b.Order);
    }
}
