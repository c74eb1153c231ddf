using Vyr.Engine;

namespace BattleSpace;

/// <summary>Base of the icons of what a battle has brought: a picture on a frame, and a count.</summary>
public abstract class RewardIcon : PopIn
{
    private readonly List<IWaitable> _loads = [];

    [Wired] private Image Rank = null!;
    [Wired] private Image ItemIcon = null!;
    [Wired] private Text ItemCount = null!;

    /// <summary>Pictures load only while the icon is active. One that is missing is not waited for.</summary>
    protected bool IsLoaded => _loads.TrueForAll(load => load.IsDone);

    public virtual void Empty()
    {
        StopTweens();
        Draw(null, null, "");
    }

    protected void Draw(string? picture, string? frame, string count)
    {
        _loads.Clear();
        Load(ItemIcon, picture);
        Load(Rank, frame);
        ItemCount.Content = count;
    }

    protected void Load(Image image, string? name)
    {
        image.Object.Active = false;
        _loads.Add(image.Load(name));
    }
}
