using Vyr.Engine;

namespace Vyr.Runtime;

/// <summary>What the game asks of the system it runs on.</summary>
public partial class PlatformNative
{
    protected PlatformNative() => Initialize();

    public virtual string VersionCode { get; protected set; } = "";

    /// <summary>The program's version, as players read it.</summary>
    public virtual string VersionName { get; protected set; } = "";

    /// <summary>Whether the program comes from a phone's store, which has its updates too.</summary>
    public virtual bool IsPhone => false;

    public static PlatformNative Create() => new StandaloneNative();

    public virtual void SetClipboard(string text) => Clipboard.Text = text;

    public virtual void Exit() => Loop.Quit();

    protected virtual void Initialize()
    {
    }

    /// <summary>Desktops, where the program knows its own version.</summary>
    private sealed class StandaloneNative : PlatformNative
    {
        protected override void Initialize()
        {
            VersionName = AppInfo.Version;
            VersionCode = AppInfo.Platform;
        }
    }
}
