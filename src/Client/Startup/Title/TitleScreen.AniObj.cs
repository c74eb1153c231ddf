/*
 * Keeps the named parts of a title picture hidden from the moment it is wrapped until Show, which
 * TitleScreen calls after loading.
 */
using Vyr.Engine;

namespace Vyr.Startup;

public sealed partial class TitleScreen
{
    /// <summary>The title picture, some of which waits for the login screen.</summary>
    private sealed class AniObj
    {
        private static readonly string[] OpeningNames = ["Opening", "Opening_Ring", "Opening_Ring2"];

        private readonly SceneObject[] _openings;

        public AniObj(SceneObject aniObj)
        {
            m_AniObj = aniObj;
            // A name that the picture lacks gives no object and is dropped, so a picture may have
            // only some of the parts.
            _openings = [.. OpeningNames.Select(name => aniObj.Find(name)).OfType<SceneObject>()];
            SetOpenings(false);
        }

        public SceneObject m_AniObj { get; }

        public void Show() => SetOpenings(true);

        private void SetOpenings(bool isShown)
        {
            foreach (var opening in _openings)
                opening.Active = isShown;
        }
    }
}
