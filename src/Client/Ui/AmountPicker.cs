using Vyr.Engine;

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
    private int _heldStep;

    public uint Value { get; private set; } = 1;

    public Action<uint>? Changed { get; set; }

    /// <summary>Begins at one, and tells so.</summary>
    public void Begin(uint most)
    {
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

    protected override void OnUpdate()
    {
        if (_heldStep != 0)
            Choose(Value + _heldStep);
    }

    protected override void OnDisabled() => _heldStep = 0;

    private void Bind(Button button, int step)
    {
        button.Clicked = () =>
        {
            // Not for the click that ends a hold.
            if (_heldStep == 0)
                Choose(Value + step);
        };
        var hold = button.Object.GetOrAdd<LongPress>();
        hold.Held = () => _heldStep = step;
        hold.Released = () => _heldStep = 0;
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
