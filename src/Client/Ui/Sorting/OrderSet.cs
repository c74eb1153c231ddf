using System.Collections;
using Assets.Modules.Setting;
using Vyr.Engine;
using static Vyr.Ui.OrderSetListBtns;

namespace Vyr.Ui;

/// <summary>The dialog that says how a list of heroes or monsters is filtered and sorted.</summary>
[Window("GUI/OrderSet/OrderSet")]
public sealed class OrderSet : Popup
{
    [Wired] private CellGroup Rows = null!;
    [Wired] private Button OKBtn = null!;
    [Wired] private Button CancelBtn = null!;

    private readonly List<OrderSetListBtns> m_BtnLists = [];

    public static OrderSet? Instance => WindowHost.Find<OrderSet>();

    /// <param name="orderData">The present choices; what is not among them stands on its first value.</param>
    /// <param name="okFunc">Gets the new choices, one for each row.</param>
    public static IEnumerator Create(SceneObject? parent, ForType cFType, IReadOnlyList<OrderSetData> orderData, Action<List<OrderSetData>> okFunc) =>
        WindowHost.OpenAsync<OrderSet>(parent, dialog =>
        {
            dialog.ShowData(cFType, orderData);
            dialog.OKBtn.Clicked = () => dialog.Close(() => okFunc(dialog.GetChoices(cFType)));
        });

    protected override void OnCreated() => CancelBtn.Clicked = Close;

    private void ShowData(ForType kind, IReadOnlyList<OrderSetData> choices)
    {
        ShowType[] rows = kind == ForType.Hero
            ? [ShowType.FilterEle, ShowType.HeroOrder, ShowType.OrderSc]
            : [ShowType.FilterEle, ShowType.FilterLock, ShowType.MonsterOrder, ShowType.OrderSc];
        m_BtnLists.Clear();
        Rows.Show<OrderSetListBtns, ShowType>(rows, (row, type) =>
        {
            m_BtnLists.Add(row);
            row.ShowData(type, choices.FirstOrDefault(choice => choice.cShowType == (byte)type)?.cValue ?? 0);
        });
    }

    private List<OrderSetData> GetChoices(ForType kind) =>
        [.. m_BtnLists.Select(row => new OrderSetData { cForType = (byte)kind, cShowType = (byte)row.GetShowType(), cValue = row.GetSelectsValue() })];

    public enum ForType : byte
    {
        Hero = 0,
        Monster = 1,
    }
}
