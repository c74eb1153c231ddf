using Assets.Modules.Battle;
using Vyr.Engine;

namespace Vyr.Tools;

/// <summary>A button for each of the board's four directions, with a word on it that tells how things stand there.</summary>
public sealed class DirectionButtons : Component
{
    // By MoveDirect.
    [Wired("Direction")] private Button[] _buttons = null!;

    public Action<MoveDirect>? Clicked { get; set; }

    public void Show(Func<MoveDirect, string> word)
    {
        foreach (var direct in MoveDirects.All)
            _buttons[(int)direct].Caption = word(direct);
    }

    /// <summary>Marks the one that holds, if any.</summary>
    public void Show(MoveDirect? chosen) => Show(direct => direct == chosen ? "O" : "X");

    protected override void OnCreated()
    {
        foreach (var direct in MoveDirects.All)
            _buttons[(int)direct].Clicked = () => Clicked?.Invoke(direct);
    }
}
