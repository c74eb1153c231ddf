using Vyr.Engine;

namespace Vyr.Tools;

/// <summary>What small figures can be told to do by name: flat ones show all frames that have it in theirs, and all play their states.</summary>
internal static class FigurePoses
{
    /// <param name="figure">None for any figure: whom a timeline moves is not known before the battle.</param>
    public static bool Exist(string pose, uint? figure = null) =>
        Array.Exists(Asset.ListNames<Sprite>($"HeroSD/{figure}"), frame => frame.Contains(pose, StringComparison.Ordinal))
        || Array.Exists(Asset.LoadAll<AnimationClip>($"HeroSD/{figure}"), state => state.Name == pose);
}
