using Assets.Modules.Battle;
using GameCore;
using Vyr.Engine;

namespace Vyr.Battle.Ground;

/// <summary>Brings the land of the stage that is about to be fought, in a scene that has none of its own.</summary>
public sealed class StageGround : Component
{
    protected override void OnCreated()
    {
        var stageId = GData.Instance.GetService<BattleManager>()?.StageID ?? 0;
        if (GData.Instance.GetService<GameSettingContext>()?.Stages.Find(stageId) is { } stage)
            Asset.Load<Template>($"BattleMap/ground{stage.BattleInfo}/ground{stage.BattleInfo}")?.Copy(Object);
    }
}
