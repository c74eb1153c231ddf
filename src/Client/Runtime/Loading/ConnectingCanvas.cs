using Vyr.Engine;

namespace Vyr.Runtime;

/// <summary>The card that asks for patience while the server answers.</summary>
public sealed class ConnectingCanvas : Component
{
    [Wired] private SceneObject LoadingMark = null!;
    [Wired] private Template LoadingMarkBTemplate = null!;

    protected override void OnCreated() => LoadingMarkBTemplate.Copy(LoadingMark).Active = true;
}
