using Vyr.Engine;

namespace MapSpace;

/// <summary>Somebody of the village standing still, beside what they say.</summary>
public sealed class NpcPortrait : Component
{
    [Wired] private Image HeroPic = null!;
    [Wired] private NpcShadow Shadow = null!;

    public void Show(VillageNpc npc)
    {
        HeroPic.Show(npc.StandingPicture);
        Shadow.Show(npc.npcObj);
    }
}
