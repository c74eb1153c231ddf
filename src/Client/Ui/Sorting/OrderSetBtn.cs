/*
 * Shows one choice as a word or picture, fits its width to the word and passes clicks on; the
 * owner sets IsChosen, as a click doesn't change the mark by itself.
 */
using Vyr.Engine;

namespace Vyr.Ui;

/// <summary>A choice in the sort dialog: a word or a picture.</summary>
public sealed class OrderSetBtn : Component
{
    private const float NarrowestWidth = 98;
    private const float WordMargins = 24;

    [Wired(".")] private Button Button = null!;
    [Wired] private SceneObject On = null!;
    [Wired] private Text Word = null!;
    [Wired] private Image Picture = null!;

    public bool IsChosen
    {
        set => On.Active = value;
    }

    public void SetData(string word, string? picture, Action clicked)
    {
        Word.Content = word;
        // Measured after the word is set. A preferred width of 60 gives 84 and so stays at 98; 100
        // gives 124.
        Box.Size = Box.Size with { X = Math.Max(NarrowestWidth, Word.PreferredWidth + WordMargins) };
        Picture.Load(picture);
        Button.Clicked = clicked;
    }
}
