using DrawCardSpace;
using GameCore.ItemsGameCore;
using Vyr.Engine;

namespace ItemSpace;

// Using things: one for a click, and one after the other while the button is held. What they gave is shown at the end.
public sealed partial class WarehouseWnd
{
    private const uint NotUsableString = 2209;
    private const float HoldDelay = 0.5f;

    private readonly List<GetItemBoxData> _gains = [];
    private bool _isHeld;

    /// <summary>The stack that is being used up; nothing once it can't go on.</summary>
    private Guid _heldStack;

    protected override void OnUpdate()
    {
        if (_isHeld && !IsAsking && _heldStack != Guid.Empty && _heldStack == IdOf(_selected))
            Use();
    }

    private void BindUse()
    {
        UseBtn.Clicked = () =>
        {
            // Not for the click that ends a hold.
            if (!_isHeld)
                Use();
        };
        var hold = UseBtn.Object.GetOrAdd<LongPress>();
        hold.Delay = HoldDelay;
        hold.Held = () => (_isHeld, _heldStack) = (true, IdOf(_selected));
        hold.Released = () =>
        {
            _isHeld = false;
            if (!IsAsking)
                ShowGains();
        };
    }

    private void Use()
    {
        if (SelectedRow is { IsUseable: false })
        {
            _heldStack = Guid.Empty;
            Refuse(NotUsableString);
        }
        else if (_selected is ItemData item)
        {
            Ask<M2C_UseItem>(() => ItemManager.UseItem(item.Id), EndIfRefused, EndHold);
        }
    }

    private void EndIfRefused(M2C_UseItem answer)
    {
        if (answer.Result != M2C_UseItem.ResultType.Success)
            EndHold();
    }

    private void EndHold()
    {
        _heldStack = Guid.Empty;
        if (!_isHeld)
            ShowGains();
    }

    private void AfterUseItem(M2C_UseItem answer)
    {
        _gains.AddRange(answer.RewardItemList ?? []);
        // The last thing may go, and the button with it, which ends a hold.
        ShowAgain(IdOf(_selected));
        if (!_isHeld)
            ShowGains();
    }

    private void ShowGains()
    {
        if (_gains.Count == 0 || CommonDrawCardAnimWnd.Create() is not { } show)
            return;
        show.CancelAction = ShowAfterAbsence;
        show.SetData(Rewards.Sum(_gains));
        _gains.Clear();
    }
}
