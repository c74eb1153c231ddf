/*
 * Lets the player set an amount by stepping or by jumping to either end. Begin sets the upper
 * limit and then the first value; after that, button presses, held or single, all go through
 * Choose. Choose alone writes Value, and brings the text, the buttons and the listener into line
 * with it.
 */
using Vyr.Engine;
using Vyr.Ui.Pointing;

namespace Vyr.Ui;

/// <summary>Chooses how many, from one to a most. Plus and minus run on while they are held.</summary>
public sealed class AmountPicker : Component
{
    [Wired] private Text SelectNum = null!;
    [Wired] private Button MinBtn = null!;
    [Wired] private Button MinusBtn = null!;
    [Wired] private Button PlusBtn = null!;
    [Wired] private Button MaxBtn = null!;

    private uint _most = 1;

    public uint Value { get; private set; } = 1;

    public Action<uint>? Changed { get; set; }

    /// <summary>Begins at one, and tells so.</summary>
    public void Begin(uint most)
    {
        // Keeps the upper bound from falling below 1, where Math.Clamp would throw.
        _most = Math.Max(most, 1);
        Choose(1);
    }

    protected override void OnCreated()
    {
        MinBtn.Clicked = () => Choose(1);
        MaxBtn.Clicked = () => Choose(_most);
        Bind(MinusBtn, -1);
        Bind(PlusBtn, 1);
    }

    private void Bind(Button button, int step)
    {
        var press = button.Object.GetOrAdd<RepeatPressEventTrigger>();
        (press.SlowStep, press.FastStep) = (0.08f, 0);
        // A uint plus an int is a long, so 1 - 1 reaches Choose as 0 and is raised to 1 instead of
        // wrapping.
        press.Repeat(() => Choose(Value + step));
    }

    private void Choose(long number)
    {
        Value = (uint)Math.Clamp(number, 1, _most);
        SelectNum.Content = $"{Value}";
        MinBtn.IsInteractable = MinusBtn.IsInteractable = Value > 1;
        MaxBtn.IsInteractable = PlusBtn.IsInteractable = Value < _most;
        Changed?.Invoke(Value);
    }
}
