using Norv.Network.Protocols;

namespace GameCore.BattleGameCore;

/// <summary>A recorded battle: its stage, its units at the start and what they did. Designers pass it on as a text.</summary>
public class BattleAllChessData : ProtocolBase
{
    public string pVersion = "";
    public uint stageID;

    /// <summary>Which event positions of the stage were used. Not part of the text form.</summary>
    public bool[] useEPs = [];

    public BattleLogHeroData[] heroDatas = [];
    public BattleLogHeroData[] enemyDatas = [];
    public BattleChessStep[] steps = [];

    public BattleAllChessData()
    {
    }

    /// <summary>Reads the text form; what cannot be read stays blank.</summary>
    public BattleAllChessData(string text)
    {
        if (text.Split(';') is not [var version, var stage, var heroes, var enemies, var actions])
            return;
        pVersion = version;
        if (!uint.TryParse(stage, out stageID))
            return;
        heroDatas = [.. heroes.Split('#').Select(unit => new BattleLogHeroData(unit))];
        enemyDatas = [.. enemies.Split('#').Select(unit => new BattleLogHeroData(unit))];
        steps = [.. actions.Split('#').Select(step => new BattleChessStep(step))];
    }

    public override string ToString() =>
        $"{pVersion};{stageID};{string.Join<BattleLogHeroData>('#', heroDatas)};{string.Join<BattleLogHeroData>('#', enemyDatas)};{string.Join<BattleChessStep>('#', steps)}";
}
