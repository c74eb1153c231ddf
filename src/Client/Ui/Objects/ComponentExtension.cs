using Vyr.Engine;

namespace Vyr.Ui;

/// <summary>For components that may be missing or gone.</summary>
public static class ComponentExtension
{
    public static void SetActive(this Component? component, bool active) => component.OrNone()?.Object.Active = active;

    public static bool ActiveSelf(this Component? component) => component.OrNone() is { Object.Active: true };

    /// <summary>Whether it is enabled, and its object and all above are active.</summary>
    public static bool CheckActive(this Component? component) => component.OrNone() is { IsRunning: true };
}
