using System.Collections;

namespace Vyr.Engine;

public sealed partial class Image
{
    /// <summary>
    /// Shows the sprite of the name as soon as it is loaded, and hides the object if there is none. The last call, or the
    /// last sprite that was set, wins; switching the object off ends no load. While what holds the image is switched off,
    /// nothing is loaded.
    /// </summary>
    /// <param name="name">An asset's name; none hides the object.</param>
    /// <param name="isResized">Gives a simple image the size of its sprite.</param>
    /// <param name="shows">Switches the object on when the picture is there.</param>
    /// <returns>Something to wait for: the picture shows, is missing, or is no longer wanted.</returns>
    public IWaitable Load(string? name, bool isResized = false, bool shows = true)
    {
        // A picture that was never loaded must not leave the one before under the new name.
        Sprite = null;
        return Routine.StartFree(LoadWhenSeen(name, _request, isResized, shows));
    }

    /// <summary>Shows a sprite, or hides the object if there is none.</summary>
    public void Show(Sprite? sprite, bool isResized = false, bool shows = true)
    {
        Sprite = sprite;
        if (sprite == null)
            Object.Active = false;
        else if (shows)
            Object.Active = true;
        if (sprite != null && isResized && IsSimple)
            SetNativeSize();
    }

    private IEnumerator LoadWhenSeen(string? name, int request, bool isResized, bool shows)
    {
        if (!string.IsNullOrEmpty(name))
        {
            while (!IsDestroyed && request == _request && Object.Parent is { IsActiveInScene: false })
                yield return null;
        }

        if (IsDestroyed || request != _request)
            yield break;
        var load = string.IsNullOrEmpty(name) ? null : Asset.LoadAsync<Sprite>(name);
        if (load is { IsDone: false })
            yield return load;
        if (!IsDestroyed && request == _request)
            Show(load?.Result, isResized, shows);
    }
}
