using System.Collections;
using System.Numerics;
using GameCore.MapGameCore;
using Vyr.Engine;
using Vyr.World;

namespace MapSpace;

/// <summary>One strip of a village's pictures, which slides as a whole.</summary>
public sealed class VillageLayer : Component
{
    [Wired] private SceneObject Pictures = null!;

    private readonly List<Image> _pool = [];

    /// <summary>How far it slides while the road slides by one.</summary>
    public float MoveScale { get; private set; } = 1;

    /// <summary>The pictures reach from here to <see cref="Right"/>, which always includes the middle.</summary>
    public float Left { get; private set; }

    public float Right { get; private set; }

    public float X
    {
        get => Object.LocalPosition.X;
        set => Object.LocalPosition = Object.LocalPosition with { X = value };
    }

    public IEnumerator Load(VillageSetting village, IReadOnlyList<PicData> pictures, Template template, float moveScale)
    {
        (X, Left, Right, MoveScale) = (0, 0, 0, moveScale);
        for (var i = 0; i < pictures.Count; i++)
        {
            if (i == _pool.Count)
                _pool.Add(template.Copy(Pictures).Get<Image>()!);
            var (image, place) = (_pool[i], pictures[i]);
            image.Object.Active = true;
            yield return image.Load(village.VillagePath(place.PicName));
            Arranging.Now();
            var box = image.Object.Get<Box>()!;
            box.AnchoredPosition = new Vector2(place.PosX, place.PosY);
            Left = Math.Min(Left, place.PosX - box.Size.X / 2);
            Right = Math.Max(Right, place.PosX + box.Size.X / 2);
        }

        foreach (var spare in _pool.Skip(pictures.Count))
            spare.Show(null);
    }
}
