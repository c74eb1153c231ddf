using GameCore;
using Vyr.Engine;
using Vyr.Units;

namespace Vyr.Ui;

/// <summary>A hero as a living figure.</summary>
public sealed class HeroSpineObj : Component
{
    [Wired] private Image Figure = null!;

    /// <param name="talks">Whether the hero says something now and then.</param>
    public void SetData(uint heroId, bool talks) =>
        Figure.Load(GData.Instance.GetRequiredService<GameSettingContext>().Heros.Find(heroId)?.CardPath());
}
