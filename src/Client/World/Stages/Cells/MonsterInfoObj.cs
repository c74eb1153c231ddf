/*
 * Fills one enemy cell from its setting and keeps that setting for the tip that the cell offers.
 * SetData empties the cell first and ends with the level and the health bar hidden. AddDungeonData
 * shows both again, so it has to come after SetData. Empty drops the setting, and CreateTip then
 * yields nothing.
 */
using System.Collections;
using GameCore.BattleGameCore;
using GameCore.MapGameCore;
using Vyr.Engine;
using Vyr.Units;

namespace MapSpace;

/// <summary>An enemy that waits in a stage; in a dungeon also its level and the health that it has left.</summary>
public sealed class MonsterInfoObj : HeldCell
{
    [Wired] private Atlas ElementAtlas = null!;
    [Wired] private SceneObject ContentArea = null!;
    [Wired] private Image m_MonsterIcon = null!;
    [Wired] private Image m_Element = null!;
    [Wired] private Text m_Level = null!;
    [Wired] private SceneObject m_BossMark = null!;
    [Wired] private SceneObject m_CanCaptureMark = null!;
    [Wired] private Slider m_HPBar = null!;

    private EnemySetting? m_EnemySetting;

    public void SetData(EnemySetting? enemy)
    {
        // Clearing first means that a null enemy leaves a hidden cell, not the enemy shown before.
        Empty();
        if (enemy == null)
            return;
        m_EnemySetting = enemy;
        ContentArea.Active = true;
        m_MonsterIcon.Load(enemy.IconPath());
        m_Element.Show(ElementAtlas[enemy.ElementPicName()]);
        m_BossMark.Active = enemy.IsBoss;
        m_CanCaptureMark.Active = enemy.MonsterId != 0;
        m_Level.Content = $"LV.{enemy.level}";
        m_Level.Object.Active = m_HPBar.Object.Active = false;
    }

    /// <param name="datas">None for an enemy that is unhurt.</param>
    public void AddDungeonData(DungeonData? datas)
    {
        m_Level.Object.Active = m_HPBar.Object.Active = true;
        // The loss counts in hundredths and is capped at 100: a loss of 30 gives (100 - 30) / 100
        // = 0.7, and null data gives a full bar.
        m_HPBar.Value = (100 - Math.Min(datas?.HpLost ?? 0, 100)) / 100f;
    }

    public void Empty()
    {
        ForgetPresses();
        m_EnemySetting = null;
        m_MonsterIcon.Show(null);
        ContentArea.Active = false;
    }

    protected override IEnumerator CreateTip(bool bLeft, Action<Component> shown)
    {
        if (m_EnemySetting != null)
            yield return BaseEnemyTipObj.CreateEnemyTip(Object, m_EnemySetting, bLeft, shown, Settings);
    }
}
