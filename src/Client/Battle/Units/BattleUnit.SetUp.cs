using System.Collections;
using System.Numerics;
using Assets.Modules.Battle;
using Assets.Modules.Characters;
using Vyr.Engine;

namespace BattleSpace;

/// <remarks>How a unit gets its model, in a battle or in a story, and loses it again.</remarks>
public partial class BattleUnit
{
    /// <summary>The pictures that are solid figures even without a row that says so.</summary>
    private const uint First3DId = 40000, Last3DId = 41000;

    /// <summary>The clock of the battle that the unit has joined. What it got before counts as earliest.</summary>
    public BattleClock? Clock { get; set; }

    public BHero? m_BHero { get; set; }

    /// <summary>What the rules know the unit by; two units can be of the same record.</summary>
    public Guid m_UniqueId { get; set; } = Guid.NewGuid();

    public BattleAI? Ai { get; set; }

    /// <summary>The character that the unit belongs to.</summary>
    public Guid m_PlayerID { get; set; }

    /// <param name="camaraRV3">Not used.</param>
    /// <param name="FakeData">The model is only a picture, without any row.</param>
    public void SetData(BattleBase battleBase, BHero bhero, UnitType unittype, Vector3 camaraRV3, bool FakeData, uint actionOrder)
    {
        Clear();
        Show();
        (m_BHero, Clock) = (bhero, battleBase.Context.Clock);
        ChangeUnitType(unittype);
        SetActionOrder(actionOrder);
        if (!FakeData && !HasRow(bhero))
            return;
        Ai = new BattleAI(battleBase, this);
        Object.Name += bhero.pName;
        m_PlayerID = FakeData ? Guid.NewGuid() : OwnerOf(bhero);
        if (FakeData)
            Dress(bhero.fakeID, bhero.fakeID is >= First3DId and <= Last3DId || battleBase.m_Settings.Enemys.Find(bhero.fakeID) is { Is3D: true }, false);
        else
            Dress(bhero.uSDID, bhero.Is3D, true);
        // A model that stood on the board already keeps its wounds and its power when it is placed elsewhere.
        var isNew = bhero.m_HP == 0;
        UpdateHPImmediately(isNew ? bhero.TotalHPMax : 0, battleBase.m_nRound);
        SetRAP(bhero.TotalRAP);
        UpdateAoyiPower(isNew ? bhero.TotalAoyiPower : 0);
        UpdateBuff();
    }

    /// <summary>As <see cref="SetData"/>, and waits for the figure.</summary>
    public IEnumerator SetDataIenu(BattleBase battleBase, BHero bhero, UnitType unittype, Vector3 camaraRV3, bool FakeData, uint actionOrder)
    {
        SetData(battleBase, bhero, unittype, camaraRV3, FakeData, actionOrder);
        yield return Wait.While(() => View is { IsSettled: false });
    }

    /// <summary>Makes the unit a figure of a story, which the pointer passes by.</summary>
    public void InitWithDialog(BattleBase battleBase, Guid uid, GridPos pos, BHero data)
    {
        m_UniqueId = uid;
        SetData(battleBase, data, UnitType.Player, default, true, 0);
        StandInStory(battleBase, pos);
    }

    public IEnumerator InitWithDialogIenu(BattleBase battleBase, Guid uid, GridPos pos, BHero data)
    {
        m_UniqueId = uid;
        yield return SetDataIenu(battleBase, data, UnitType.Player, default, true, 0);
        StandInStory(battleBase, pos);
    }

    public void Clear()
    {
        (m_BHero, m_PlayerID) = (null, Guid.Empty);
        Undress();
    }

    private static bool HasRow(BHero hero) => hero.dataType switch
    {
        BHero.DataType.Hero => hero.xmlHero != null,
        BHero.DataType.Monster => hero.xmlMonster != null,
        BHero.DataType.Enemy => hero.xmlEnemy != null,
        _ => false,
    };

    private static Guid OwnerOf(BHero hero) => hero.dataType switch
    {
        BHero.DataType.Hero => hero.dbHero?.CharacterId,
        BHero.DataType.Monster => hero.dbMonster?.CharacterId,
        _ => GData.Instance.GetService<Character>()?.Id,
    } ?? Guid.Empty;

    private void StandInStory(BattleBase battleBase, GridPos pos)
    {
        SetPos(pos.x, pos.y, true);
        if (battleBase.GetBattleCell(pos) is not { } cell)
            return;
        Object.LocalPosition = cell.Object.LocalPosition + UnitOffset;
        m_ClickBox?.Active = false;
        HideInfo();
        aCameraRoteType = battleBase.m_CameraRotationType;
    }
}
