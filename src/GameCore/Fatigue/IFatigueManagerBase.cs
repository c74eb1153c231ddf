/*
 * Reads stamina and its limits at a moment the caller gives; spending and refilling are only on
 * FatigueManagerBase.
 */
namespace GameCore.FatigueGameCore;

public interface IFatigueManagerBase
{
    FatigueData? Data { get; set; }

    void LoadFatigueData(FatigueData? fatigueData);

    int GetNowAP(DateTime now, int maxAP);

    int GetMaxAP(int level);

    int GetNowBP(DateTime now);

    int GetMaxBP();

    bool APIsFull(DateTime now, int level);

    bool IsAPRecoverMax(DateTime now, int level);
}
