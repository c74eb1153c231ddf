/*
 * Finds the listed scenes whose layout lacks the component that runs them, and yields one message
 * for each.
 */
using Vyr.Battle.Ground;
using Vyr.Engine;
using Vyr.Hub;
using Vyr.Startup;

namespace Vyr.Tools;

/// <remarks>Scenes that stay empty for good without the component that runs them.</remarks>
public sealed partial class ContentCheck
{
    private static readonly (string Scene, Type Component)[] Screens =
    [
        ("Scene/VyrTitle", typeof(TitleScreen)), (MainScreen.SceneName, typeof(MainScreen)), ("Bundles/Scenes/VyrBattle", typeof(StageGround)),
    ];

    /// <summary>
    /// The null test must come before file.Path is used. A scene without a file, or one that
    /// doesn't load as a LayoutTemplate, is passed over.
    /// </summary>
    private IEnumerable<string> FindEmptyScreens() =>
        from screen in Screens
        let file = FileOf(screen.Scene + AssetExtension.Template)
        where file != null && Asset.Load<Template>(file.Path) is LayoutTemplate scene && scene.Lacks(screen.Component)
        select $"{file.PlaceOf(1)}: there is no <{screen.Component.Name}/> in it, without which the game can't be played.";
}
