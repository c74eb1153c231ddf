/*
 * Turns a stored byte into a row of marked buttons and back. ShowData builds the buttons and
 * selects those that the value names, Click changes the selection, Mark redraws it and
 * GetSelectsValue packs it into a byte again. Button numbers tie these steps together: in a
 * filter, button 0 means everything and button n stands for bit n - 1, while in other rows the
 * number is itself the value.
 */
using GameCore;
using ItemSpace;
using Vyr.Engine;

namespace Vyr.Ui;

/// <summary>One row of the dialog: the elements can be combined, of everything else one is chosen.</summary>
public sealed partial class OrderSetListBtns : GameComponent
{
    private const uint AllString = 1815;

    /// <summary>
    /// The order must match the bits of FilterEleType: earth is button 1 and bit 1, dark is button
    /// 6 and bit 32.
    /// </summary>
    private static readonly string[] Elements = ["earth", "water", "fire", "wind", "light", "dark"];

    [Wired] private CellGroup Buttons = null!;

    private readonly HashSet<int> m_SelectList = [];
    private readonly Dictionary<int, OrderSetBtn> _buttons = [];
    private ShowType m_ShowType;

    private bool IsFilter => m_ShowType is ShowType.FilterRank or ShowType.FilterEle or ShowType.FilterLock;

    public ShowType GetShowType() => m_ShowType;

    /// <param name="value">Bits for a filter, of which the first stands for the second button; else the button's number.</param>
    public void ShowData(ShowType type, byte value)
    {
        // Set before the buttons are shown, because IsFilter reads it while the value is being
        // unpacked.
        m_ShowType = type;
        m_SelectList.Clear();
        _buttons.Clear();
        Buttons.Show<OrderSetBtn, (int Index, string Text, string? Picture)>([.. GetButtons(type)], (button, entry) =>
        {
            _buttons[entry.Index] = button;
            button.SetData(entry.Text, entry.Picture, () => Click(entry.Index));
            // For a filter, 5 is 1 + 4 and selects buttons 1 and 3. In an order row, 5 selects the
            // button numbered 5.
            if (IsFilter ? entry.Index > 0 && (value & (1 << (entry.Index - 1))) != 0 : entry.Index == value)
                m_SelectList.Add(entry.Index);
        });
        Mark();
    }

    /// <summary>
    /// The reverse of ShowData: buttons 1 and 3 give 1 + 4 = 5. Button 0 adds nothing to a filter,
    /// and an empty selection gives 0.
    /// </summary>
    public byte GetSelectsValue() => IsFilter
        ? (byte)m_SelectList.Where(index => index > 0).Sum(index => 1 << (index - 1))
        : (byte)m_SelectList.FirstOrDefault();

    private void Click(int index)
    {
        // Elements toggle one by one. Button 0, and any button of another row, replaces the whole
        // selection.
        if (m_ShowType is ShowType.FilterEle && index > 0)
        {
            if (!m_SelectList.Remove(index))
                m_SelectList.Add(index);
        }
        else
        {
            m_SelectList.Clear();
            m_SelectList.Add(index);
        }

        Mark();
    }

    private void Mark()
    {
        // Whoever has chosen nothing to filter by sees everything.
        var isAll = IsFilter && GetSelectsValue() == 0;
        // Button 0 can remain in the set after an element is added, so in a filter its mark
        // follows the value and not the set.
        foreach (var (index, button) in _buttons)
            button.IsChosen = isAll ? index == 0 : index > 0 || !IsFilter ? m_SelectList.Contains(index) : false;
    }

    /// <summary>
    /// The numbers are stored and must agree with the enum of the row. Monsters have no button 4,
    /// so their list jumps from 3 to 5, which is OrderType.SkillNum.
    /// </summary>
    private static IEnumerable<(int Index, string Text, string? Picture)> GetButtons(ShowType type)
    {
        if (type == ShowType.FilterEle)
            return Elements.Select((name, i) => (i + 1, "", (string?)$"{ItemExtensions.FrameFolder}attribute_{name}")).Prepend((0, Settings.GetString(AllString), null));
        (int, uint)[] captions = type switch
        {
            ShowType.FilterLock => [(0, AllString), (1, 1806)],
            ShowType.HeroOrder => [(0, 1801), (1, 1802), (2, 1803), (3, 1804)],
            ShowType.MonsterOrder => [(0, 1801), (1, 1802), (2, 1803), (3, 1804), (5, 1808), (6, 1809)],
            ShowType.OrderSc => [(0, 1810), (1, 1811)],
            _ => [],
        };
        return captions.Select(entry => (entry.Item1, Settings.GetString(entry.Item2), (string?)null));
    }
}
