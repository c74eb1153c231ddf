/*
 * Shows a tip about an enemy or monster, using a single instance that is loaded on first need and
 * then filled again. Both public routines go through Create, which loads the layout if no tip is
 * alive, hands over the settings, fills and places the tip, and then reports it to the caller. A
 * click on BlackBtn destroys it, and the next request loads a new one.
 */
using System.Collections;
using System.Numerics;
using GameCore;
using GameCore.BattleGameCore;
using GameCore.HerosGameCore;
using GameCore.MonstersGameCore;
using ItemSpace;
using Vyr.Engine;

namespace Vyr.Units;

/// <summary>Describes an enemy or a monster beside the cell that is held. One for all cells.</summary>
public sealed class BaseEnemyTipObj : Component
{
    private const string Layout = "Assets/Bundles/GUI/Tip/BaseEnemyTipObj";
    private const string MoveSigns = "GUI_Common/HeroDetailIcon/";

    /// <summary>
    /// The offset for bLeft; otherwise X is mirrored, which gives -350 and the same height.
    /// </summary>
    private static readonly Vector2 RightPlace = new(350, 100);
    /// <summary>
    /// Shared by all callers. It can refer to a tip that is no longer alive, so Create checks that
    /// before using it.
    /// </summary>
    private static BaseEnemyTipObj? _Ins;

    [Wired] private Text Name = null!;
    [Wired] private Text Description = null!;
    [Wired] private Image m_MonsterIcon = null!;
    [Wired] private Image m_Element = null!;
    [Wired] private Box TipArea = null!;
    [Wired] private Button BlackBtn = null!;
    [Wired] private SceneObject m_BossMark = null!;
    [Wired] private SceneObject m_CanHurtArea = null!;
    [Wired] private SceneObject m_BossArea = null!;
    [Wired] private Image m_TypeAttrPic = null!;
    [Wired] private Text m_AttrText = null!;
    [Wired] private Image m_TypeMovePic = null!;
    [Wired] private Text m_MoveText = null!;

    /// <summary>
    /// Set by Create before the tip is filled; both Set methods need it for their texts.
    /// </summary>
    private GameSettingContext m_Setting = null!;

    /// <summary>Shows the tip; the routine hands it over, so that the caller can take it away again.</summary>
    public static IEnumerator CreateEnemyTip(
        SceneObject parent, EnemySetting monData, bool bLeft, Action<BaseEnemyTipObj>? onLoad, GameSettingContext Setting) =>
        Create(parent, tip => tip.SetEnemyTip(monData), bLeft, onLoad, Setting);

    /// <inheritdoc cref="CreateEnemyTip"/>
    public static IEnumerator CreateMonsterTip(
        SceneObject parent, MonsterSetting monData, bool bLeft, Action<BaseEnemyTipObj>? onLoad, GameSettingContext Setting) =>
        Create(parent, tip => tip.SetMonsterTip(monData), bLeft, onLoad, Setting);

    /// <summary>
    /// The enemy's own description comes first. If it is empty, the hero or monster with the same
    /// picId lends its text, and if that isn't found either the description is blank.
    /// </summary>
    public void SetEnemyTip(EnemySetting data)
    {
        var isPerson = data.dataType == EnemySetting.DataType.Hero;
        m_MonsterIcon.Load(data.IconPath());
        Description.Content = data.EnemyDescription is { Length: > 0 } own ? own
            : (isPerson ? m_Setting.Heros.Find(data.picId)?.Description : m_Setting.Monsters.Find(data.picId)?.Desc) ?? "";
        Name.Content = data.Name;
        m_BossMark.Active = m_BossArea.Active = data.IsBoss;
        m_CanHurtArea.Active = data.MonsterId != 0;
        ShowKinds(data.ElementPicName(), data.DmgType, data.Forcetype);
    }

    public void SetMonsterTip(MonsterSetting data)
    {
        m_MonsterIcon.Load(data.IconPath());
        (Name.Content, Description.Content) = (data.Name, data.Desc);
        // Switched off explicitly, because the same tip may have shown a boss just before.
        m_BossMark.Active = m_BossArea.Active = m_CanHurtArea.Active = false;
        ShowKinds(data.ElementPicName(), data.DmgType, data.Forcetype);
    }

    public void BlackBtnClick() => Object.Destroy();

    protected override void OnCreated() => BlackBtn.Clicked = BlackBtnClick;

    protected override void OnDestroyed()
    {
        // Only the tip that is registered clears the field, so a late end of an older one can't
        // drop its successor.
        if (_Ins == this)
            _Ins = null;
    }

    private static IEnumerator Create(
        SceneObject parent, Action<BaseEnemyTipObj> fill, bool bLeft, Action<BaseEnemyTipObj>? onLoad, GameSettingContext settings)
    {
        if (!_Ins.Alive())
        {
            var load = Asset.LoadAsync<Template>(Layout);
            yield return load;
            // Ends without calling onLoad if the layout is missing or the parent went away during
            // the wait.
            if (load.Result == null || !parent.Alive())
                yield break;
            // Checked again after the wait: another routine may have made the tip in the meantime,
            // and a second copy would lie over it.
            _Ins = _Ins.OrNone() ?? load.Result.Copy<BaseEnemyTipObj>(parent.GetAbove<Canvas>()?.Object);
        }

        // Has to come before fill, which reads the settings for descriptions and labels.
        _Ins.m_Setting = settings;
        fill(_Ins);
        _Ins.TipArea.AnchoredPosition = bLeft ? RightPlace : RightPlace with { X = -RightPlace.X };
        // Comes last, so the caller receives a tip that is already filled and placed.
        onLoad?.Invoke(_Ins);
    }

    private void ShowKinds(string element, DamageType damage, ForceType force)
    {
        m_Element.Load(ItemExtensions.FrameFolder + element);
        if (damage is DamageType.Magic or DamageType.Physic)
        {
            m_TypeAttrPic.Load(ItemExtensions.FrameFolder + (damage == DamageType.Magic ? "attribute_Type3" : "attribute_Type1"));
            m_AttrText.Content = m_Setting.GetString(damage == DamageType.Magic ? 7008u : 7007u);
        }

        if (force is ForceType.Air or ForceType.Army)
        {
            m_TypeMovePic.Load(MoveSigns + (force == ForceType.Air ? "TypeMove02" : "TypeMove01"));
            m_MoveText.Content = m_Setting.GetString(force == ForceType.Air ? 1691u : 1690u);
        }
    }
}
