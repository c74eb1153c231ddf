using DrawCardSpace;
using GameCore.ItemsGameCore;
using Vyr.Engine;
using Vyr.Ui.Pointing;

namespace ItemSpace;

// Using things: one for a click, and one after the other while the button is held. What they gave is shown at the end.
public sealed partial class WarehouseWnd
{
    private const uint NotUsableString = 2209;

    private readonly List<GetItemBoxData> _gains = [];
    private RepeatPressEventTrigger _press = null!;

    /// <summary>The stack that is being used up; nothing once it can't go on.</summary>
    private Guid _heldStack;

    private void BindUse()
    {
        _press = UseBtn.Object.GetOrAdd<RepeatPressEventTrigger>();
        _press.Repeat(Use, mayGoOn: () => !IsAsking && _heldStack != Guid.Empty && _heldStack == IdOf(_selected));
        _press.onLongPress = () => _heldStack = IdOf(_selected);
        _press.onPressUp = () =>
        {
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
        if (!_press.IsHeld)
            ShowGains();
    }

    private void AfterUseItem(M2C_UseItem answer)
    {
        _gains.AddRange(answer.RewardItemList ?? []);
        if (_selected is not ItemData used || ItemManager.GetItem(used.Id) != null)
        {
            ShowAgain(IdOf(_selected));
        }
        else
        {
            // Another thing takes its place. The button goes out of reach meanwhile, so that quick clicks don't use that up, too.
            _selected = null;
            StartRoutine(SetUpDateData(null, () => ShowAgain(Guid.Empty)));
        }

        if (!_press.IsHeld)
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
