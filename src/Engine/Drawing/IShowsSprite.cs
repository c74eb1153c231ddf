namespace Vyr.Engine;

/// <summary>Anything that shows one sprite: images of the user interface and figures of the world. Animations change it.</summary>
public interface IShowsSprite
{
    Sprite? Sprite { get; set; }
}
