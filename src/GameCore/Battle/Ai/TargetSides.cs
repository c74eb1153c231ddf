namespace GameCore.BattleGameCore;

public static class TargetSides
{
    /// <summary>Any other text means no side and is no mistake.</summary>
    public static bool TryParse(string? text, out TargetSide side)
    {
        side = text switch
        {
            "敵方" => TargetSide.Enemy,
            "我方" => TargetSide.Ours,
            "其他" => TargetSide.Other,
            "我方英雄" => TargetSide.OurHeros,
            _ => TargetSide.None,
        };
        return true;
    }
}
