using Vyr.Engine;
using Vyr.Units;

namespace PvpSpace;

/// <summary>One step of a podium, with the main hero and the name of who stands there.</summary>
public sealed class PodiumPlace : GameComponent
{
    [Wired] private ImageHeroAni Figure = null!;
    [Wired] private Text PlayerName = null!;

    /// <param name="characterId">The empty id hides the step.</param>
    public void Show(Guid characterId, string name, uint mainHeroId)
    {
        Object.Active = characterId != Guid.Empty;
        PlayerName.Content = name;
        var hero = Object.Active ? Settings.Heros.Find(mainHeroId) : null;
        Figure.Object.Active = hero != null;
        if (hero != null)
            Figure.SetData(hero);
    }
}
