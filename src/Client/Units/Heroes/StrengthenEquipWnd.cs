/*
 * Compares a piece of equipment with the result of its next step and sends the request for that
 * step. SetData checks its arguments and hands them to Fill, which stores the piece and step,
 * draws both sides, wires the buttons and calls UpdateNum. UpdateNum reads the material and money
 * at hand and decides whether the button works; it runs again whenever the items change. Unlike
 * the comparison, which is drawn once per SetData, these figures therefore stay current.
 */
using Assets.Modules.Battle;
using Assets.Modules.HeroEquips;
using Assets.Modules.Items;
using GameCore;
using GameCore.HeroEquipsGameCore;
using Vyr.Economy;
using Vyr.Engine;
using Vyr.Units;
using Vyr.World;

namespace HeroSpace;

/// <summary>Shows a piece of equipment beside the one that its next step makes of it, and takes that step.</summary>
[Window("GUI/Hero/StrengthenEquipWnd")]
public sealed class StrengthenEquipWnd : Popup
{
    [Wired] private ComparedSide Before = null!;
    [Wired] private ComparedSide After = null!;
    [Wired] private EquipMaterialObj MaterialObj = null!;
    [Wired] private Text CostMoney = null!;
    [Wired] private Button StrengthenBtn = null!;
    [Wired] private Button BackBtn = null!;

    private HeroEquipSetting? m_EquipSetting;
    private int _step;

    /// <param name="equipData">Nothing while the hero wears the plain piece.</param>
    public void SetData(
        BHero? hero, HeroEquipData? equipData, HeroEquipSetting? equipSetting, HeroEquipSetting? nextEquipSetting, HeroEquipCombineSetting? equipCombineSetting)
    {
        // The checks stop at the first failure, which is logged, and Fill is not called. The
        // window then stays open without data, and UpdateNum does nothing if no piece was set
        // earlier. A null hero fails this first pattern too.
        if (hero is not { bExist: true, dataType: BHero.DataType.Hero })
            EngineLog.Error("hero data error");
        else if (equipSetting == null)
            EngineLog.Error("equip setting is null");
        else if (nextEquipSetting == null)
            EngineLog.Error("next equip setting is null");
        else if (equipCombineSetting == null)
            EngineLog.Error("equipCombine Setting is null");
        else
            Fill(hero, equipData?.Step ?? 0, equipSetting, nextEquipSetting);
    }

    public void UpdateNum()
    {
        // The item listener is set in OnCreated, so an update can arrive before SetData has stored
        // a piece.
        if (m_EquipSetting is not { } piece)
            return;
        // With no quote the cost counts as 0, and the material alone then decides, provided the
        // purse accepts 0.
        var money = HeroEquipRules.Quote(piece, _step, Settings)?.Money ?? 0;
        var hasMoney = Holdings.Purse.HasMoney(money);
        MaterialObj.SetData(piece.material.SettingId, (uint)piece.material.Count);
        CostMoney.Content = money.ToString("N0");
        CostMoney.Color = CostView.ColorOf(hasMoney);
        // MaterialObj.IsEnough is read after MaterialObj.SetData above, so that it answers for
        // this piece and count.
        StrengthenBtn.IsInteractable = MaterialObj.IsEnough && hasMoney;
    }

    protected override void OnCreated()
    {
        BackBtn.Clicked = Close;
        Listen(Service<ItemManager>().UpdateItemAction, UpdateNum);
    }

    /// <summary>
    /// The piece and step are stored first because UpdateNum, called last, reads them. Without
    /// equipment data the step is 0, so the sides read +0 and +1.
    /// </summary>
    private void Fill(BHero hero, int step, HeroEquipSetting piece, HeroEquipSetting next)
    {
        (m_EquipSetting, _step) = (piece, step);
        Before.SetData(hero, piece.EquipName, piece.IconPath(), $"+{step}", piece.GetAbles(0));
        After.SetData(hero, next.EquipName, next.IconPath(), $"+{step + 1}", next.GetAbles(0));
        // The callback may run long after the click, so it goes through OrNone and does nothing
        // when that yields null.
        MaterialObj.OnClickPlusBtn = cell => GetWayWnd.Open(cell.ItemSetting, (uint)piece.material.Count, () => this.OrNone()?.UpdateNum());
        // The reply closes the window, so each opening takes one step. The request names the hero
        // and the equipment class, not a single piece.
        StrengthenBtn.Clicked = () =>
            Ask<M2C_StrengthenHeroEquip>(() => Service<HeroEquipManager>().SendStrengthenEquip(hero.Id, piece.EquipClass), _ => Close());
        UpdateNum();
    }
}
