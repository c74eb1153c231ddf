namespace GameCore.SystemEffectGameCore;

public enum SystemEffectType : byte
{
    None = 0,
    DailyStageItemDropAdd = 1,
    StageGetHeroExpAdd = 2,
    StageGetMoneyAdd = 3,

    /// <summary>Higher buy limits in the shops.</summary>
    SystemEffectLimitNum = 4,
}
