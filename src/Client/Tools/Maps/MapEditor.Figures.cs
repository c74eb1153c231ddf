/*
 * Keeps figures on the board in step with the lists of births and events. UpdateFigures works out
 * which records deserve one, removes the figures of all others, then places the rest and makes
 * only those that are missing. Figures are kept by record, so an edited record keeps its figure
 * and merely has it moved and turned, while a record put in place of another gets a new one.
 * MakeFigure signs each figure up with the board, and the removal signs it off again.
 */
using Assets.Modules.Battle;
using BattleSpace;
using Vyr.Engine;
using static Assets.Modules.Battle.MapUnitBirthPos;

namespace Vyr.Tools;

/// <remarks>The figures that stand for birth points and, half seen, for reinforcements. They follow the two lists.</remarks>
public sealed partial class MapEditor
{
    private const float EventAlpha = 0.5f;

    /// <summary>By birth point or event. None stands for an enemy without a row, which has been reported.</summary>
    private readonly Dictionary<object, BattleUnit?> _figures = [];

    private void UpdateFigures(BattleBase board)
    {
        // Player points get no figure. The board test also guards Place, which takes the cell for
        // granted.
        var births = m_MapUnitBirthPosList.FindAll(birth => birth.cBirthType is BirthType.Enemy or BirthType.Other && IsOnBoard(birth.vPos));
        // Of several reinforcements on one cell only the last in the list is shown, so figures
        // don't stand inside each other.
        var arrivals = m_EventList.Where(arrival => arrival.IsReinforcement() && IsOnBoard(arrival.vPos))
            .GroupBy(arrival => arrival.vPos).Select(sameCell => sameCell.Last()).ToList();
        var wanted = new HashSet<object>([.. births, .. arrivals]);
        // Those of an earlier board have gone with it.
        foreach (var (record, figure) in _figures.Where(entry => !wanted.Contains(entry.Key) || (entry.Value != null && !entry.Value.Alive())).ToList())
        {
            // The loop runs over a copy, so entries can be removed here. A null entry whose record
            // is still wanted isn't in that copy and stays, which keeps its missing row from being
            // reported at every update.
            _figures.Remove(record);
            if (!figure.Alive())
                continue;
            // Signed off while it still exists; afterwards the board would hold a destroyed unit.
            board.AddEnemyUnit(figure, remove: true);
            figure.Object.Destroy();
        }

        births.ForEach(birth => Place(birth, birth.vPos, birth.aDefaultMD, () => SetStageEnemyUnit(board, birth)));
        arrivals.ForEach(arrival => Place(arrival, arrival.vPos, arrival.aDefaultMD, () => MakeEventFigure(board, arrival)));

        void Place(object record, GridPos pos, MoveDirect facing, Func<BattleUnit?> make)
        {
            // A null result is stored too, so make runs once per record and not at each update.
            if (!_figures.TryGetValue(record, out var figure))
                _figures[record] = figure = make();
            if (figure == null)
                return;
            // Position and facing are set at each update, for old figures as well, since the
            // record may have changed.
            figure.Object.LocalPosition = board.GetBattleCell(pos)!.Object.LocalPosition + BattleUnit.UnitOffset;
            figure.aUnitMoveDirect = facing;
            figure.SetPos(pos.x, pos.y, true);
        }
    }

    private BattleUnit? SetStageEnemyUnit(BattleBase board, MapUnitBirthPos birth)
    {
        if (MakeFigure(board, birth.uHeroID, birth.cBirthType == BirthType.Enemy ? UnitType.Enemy : UnitType.Other, EngineLog.Error) is not { } figure)
            return null;
        // Empty slots are left out: ids 101, 0 and 103 give two action points and a label with 101
        // and 103.
        uint[] ids = [.. new[] { birth.uHeroID, birth.uHero2ID, birth.uHero3ID }.Where(id => id != 0)];
        // Its action points tell how many enemies may stand here.
        figure.SetRAP(0);
        figure.UpdateRAP(ids.Length);
        // The chance is added only above 0.
        figure.ShowLabel($"->{string.Join('\n', ids)}" + (birth.nAppearProb > 0 ? $"\n{birth.nAppearProb}%" : ""));
        return figure;
    }

    private BattleUnit? MakeEventFigure(BattleBase board, BattleEventPos arrival)
    {
        // The enemy's id is the second parameter. If it is missing or unreadable there is no
        // figure and no log line; an id without a row is logged as information, not as an error as
        // for births.
        if (!uint.TryParse(arrival.pParam.ElementAtOrDefault(1), out var id) || MakeFigure(board, id, UnitType.Enemy, EngineLog.Info) is not { } figure)
            return null;
        figure.UnitAlpha = EventAlpha;
        figure.ShowLabel($"{id}");
        return figure;
    }

    private BattleUnit? MakeFigure(BattleBase board, uint enemyId, UnitType type, Action<string> complain)
    {
        if (Settings.Enemys.Find(enemyId) is not { } row)
        {
            complain($"enemyData null : {enemyId}");
            return null;
        }

        var figure = board.BattleUnitPrefab.Copy<BattleUnit>(board.m_BHerosObj);
        figure.SetData(board, new BHero(Settings, row), type, default, false, 0);
        // The figure's own click box is off; editing goes by cells.
        figure.m_ClickBox?.Active = false;
        board.AddEnemyUnit(figure, remove: false);
        return figure;
    }
}
