/*
 * Lists the pieces a hero can have in one place, describes the selected one, and asks the server
 * to put it on or unlock it. Create sets the hero and the place, then UpdateData reads the owned
 * pieces, filters the settings, and draws the list and the details. Select changes only the
 * selection and redraws. Both kinds of reply lead back to UpdateData, so the view follows the
 * manager's data.
 */
using Assets.Modules.Battle;
using Assets.Modules.HeroEquips;
using Assets.Modules.Items;
using Assets.Modules.Maps;
using GameCore;
using GameCore.HeroEquipsGameCore;
using Vyr.Engine;
using Vyr.Units;

namespace HeroSpace;

/// <summary>The pieces that a hero can wear in one place: its own, and those that it can still unlock.</summary>
[Window("GUI/Hero/EquipChangeWnd")]
public sealed class EquipChangeWnd : Popup
{
    private const uint WearString = 1701;
    private const uint UnlockString = 1704;

    /// <summary>Seconds. After an unlocking the same button puts the piece on, which a double press does not mean.</summary>
    private const float RequestPause = 1;

    [Wired] private ListView Scroller = null!;
    [Wired] private Text UnLockCount = null!;
    [Wired] private Text EquipName = null!;
    [Wired] private Image EquipIcon = null!;
    [Wired("WornMark")] private SceneObject EquipMark = null!;
    [Wired] private CellGroup AbleGrid = null!;
    [Wired] private SkillInfoObj SkillArea = null!;
    [Wired] private Button ChengeBtn = null!;
    [Wired] private Button CloseBtn = null!;

    private readonly HeroEquipManager m_HeroEquipManager = Service<HeroEquipManager>();
    private List<HeroEquipSetting> m_ShowEquips = [];
    private HeroEquipData[] m_HeroEquipDatas = [];
    private HeroEquipSetting? m_NowSelecteEquip;
    private BHero m_Hero = null!;
    private EquipClass _class;
    /// <summary>
    /// Negative infinity lets the first press through, whatever the clock says.
    /// </summary>
    private double StrengthenSendLockTime = double.NegativeInfinity;

    public static void Create(BHero hero, EquipClass equipClass)
    {
        if (WindowHost.Open<EquipChangeWnd>() is not { } window)
            return;
        (window.m_Hero, window._class) = (hero, equipClass);
        // UpdateData reads the hero and the place, so both must be set before this call.
        window.UpdateData();
    }

    protected override void OnCreated()
    {
        CloseBtn.Clicked = Close;
        ChengeBtn.Clicked = ClickChangeOrUnlock;
        Listen(m_HeroEquipManager.RecvEquipHeroEquip, RecvEquipHeroEquip);
        Listen(m_HeroEquipManager.RecvUnlockHeroEquip, RecvUnlockHeroEquip);
    }

    /// <summary>
    /// The content of the reply isn't read: the window is drawn again from the manager, which must
    /// have taken in the change before it raises the event.
    /// </summary>
    private void RecvEquipHeroEquip(M2C_EquipHeroEquip reply) => UpdateData();

    private void RecvUnlockHeroEquip(M2C_UnlockHeroEquip reply) => UpdateData();

    /// <summary>
    /// Gives null for a piece the hero doesn't own, and also for a null piece, since no id equals
    /// null.
    /// </summary>
    private HeroEquipData? FindOwned(HeroEquipSetting? piece) => Array.Find(m_HeroEquipDatas, owned => owned.EquipId == piece?.Id);

    private void UpdateData()
    {
        m_HeroEquipDatas = m_HeroEquipManager.FindAllEquipByHeroId(m_Hero.Id, _class) ?? [];
        var type = m_Hero.xmlHero?.GetCombine(_class, Settings)?.EquipType;
        // A piece is listed if it has no predecessor or if the hero has brought that one to its
        // limit. With a predecessor whose UpLimit is 10, the piece is missing at step 9 and
        // appears at step 10.
        m_ShowEquips = [.. Settings.HeroEquips.Where(piece => piece.EquipType == type && (piece.PreEquip == 0 || IsAtTop((uint)piece.PreEquip)))];
        UnLockCount.Content = $"{m_ShowEquips.Count(piece => FindOwned(piece) != null)}/{m_ShowEquips.Count}";
        // Only fills in a missing selection, so the chosen piece stays chosen after an unlocking
        // and the button can then offer to wear it. With an empty list it stays null and
        // ShowEquipInfo returns at once.
        m_NowSelecteEquip ??= m_ShowEquips.FirstOrDefault();
        Scroller.Refresh<SelectEquipObj>(m_ShowEquips.Count, (cell, i) =>
        {
            cell.SetData(m_Hero, FindOwned(m_ShowEquips[i]), m_ShowEquips[i]);
            cell.IsSelected = m_ShowEquips[i].Id == m_NowSelecteEquip?.Id;
            cell.onClickBtn = Select;
        });
        ShowEquipInfo();
    }

    /// <summary>
    /// Looks only among the owned pieces of the current place; a predecessor without a setting
    /// counts as not finished.
    /// </summary>
    private bool IsAtTop(uint piece) =>
        Settings.HeroEquips.Find(piece) is { } before && Array.Exists(m_HeroEquipDatas, owned => owned.EquipId == piece && owned.Step >= before.UpLimit);

    private void Select(HeroEquipSetting piece)
    {
        // The cells compare themselves with this field, so it has to change before they are
        // refreshed.
        m_NowSelecteEquip = piece;
        Scroller.Refresh();
        ShowEquipInfo();
    }

    private void ShowEquipInfo()
    {
        if (m_NowSelecteEquip is not { } piece)
            return;
        var owned = FindOwned(piece);
        EquipName.Content = $"{piece.EquipName} +{owned?.Step ?? 0}";
        EquipIcon.Load(piece.IconPath());
        EquipMark.Active = owned is { IsEquiped: true };
        // A piece not owned yet is shown with what it gives at step 0.
        AbleGrid.Show<AbleListObj, AbleEntry>(piece.GetAbles(owned?.Step ?? 0), (row, able) => row.SetData(able, m_Hero));
        var skill = Settings.Skills.Find((uint)piece.AddSkill);
        SkillArea.Object.Active = skill != null;
        if (skill != null)
            SkillArea.SetData(skill, BSKType.TalentSKill, m_Hero.Element, m_Hero.DmgType, null);
        ChengeBtn.Caption = Settings.GetString(owned == null ? UnlockString : WearString);
        // A missing piece needs its condition met; an owned one can be put on unless it is already
        // worn.
        ChengeBtn.IsInteractable = owned == null ? CanUnlock(piece) : !owned.IsEquiped;
    }

    /// <summary>
    /// CostItem reads CondParam1 as the item and CondParam2 as the amount, while HeroLV and
    /// Stage_Clear use CondParam1 alone. A condition not named here counts as met.
    /// </summary>
    private bool CanUnlock(HeroEquipSetting piece) => piece.UnlockCondition switch
    {
        UnlockCondition.CostItem => Service<ItemManager>().GetItemCount((uint)piece.CondParam1) >= piece.CondParam2,
        UnlockCondition.HeroLV => m_Hero.Level >= piece.CondParam1,
        UnlockCondition.Stage_Clear => Service<MapManager>().StageIsPass((uint)piece.CondParam1),
        UnlockCondition.Use_Skill => false,
        _ => true,
    };

    private void ClickChangeOrUnlock()
    {
        if (m_NowSelecteEquip is not { } piece || Clock.UnscaledTime - StrengthenSendLockTime < RequestPause)
            return;
        // The pause runs from the press, not from the reply: after a press at 10.0 seconds one at
        // 10.6 is dropped and one at 11.0 goes through. Unscaled time keeps it independent of the
        // game's speed.
        StrengthenSendLockTime = Clock.UnscaledTime;
        // The same ownership test captions the button, so the request matches what ShowEquipInfo
        // last wrote unless the data has changed since.
        if (FindOwned(piece) is { } owned)
            Ask<M2C_EquipHeroEquip>(() => m_HeroEquipManager.SendChangeEquip(m_Hero.Id, owned));
        else
            Ask<M2C_UnlockHeroEquip>(() => m_HeroEquipManager.SendUnlockEquip(m_Hero.Id, piece.Id));
    }
}
