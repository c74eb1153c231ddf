/*
 * Builds the stage points of the war map, keeps track of the one the hero stands on, and answers
 * clicks on them. SetStagePoint refills the shared list that FindLeftmost searches, both for the
 * first placement and after a page turn. A click runs OnClickWarStagePointAni, which moves the
 * hero if needed and opens the launch pop-up. That pop-up calls Launch to request the battle.
 */
using System.Collections;
using System.Numerics;
using Assets.Modules.Maps;
using GameCore.BattleGameCore;
using GameCore.GuildsGameCore;
using GameCore.MapGameCore;
using Vyr.Engine;
using Vyr.Units;

namespace GuildSpace;

// The points of the map, and the hero who stands on one of them.
public sealed partial class GuildWarMapWnd
{
    private const float DropTime = 0.4f;

    private static readonly Vector3 HeroScale = new(0.8f, 0.8f, 1);

    [Wired] private CellGroup StagePointArea = null!;
    [Wired("Hero")] private ImageHeroAni m_ImageHeroAni = null!;

    /// <summary>Those that are shown.</summary>
    private readonly List<WarStagePoint> m_AllStagePoints = [];
    /// <summary>
    /// The point under the hero. A click on it opens the pop-up without the drop.
    /// </summary>
    private WarStagePoint? m_OnSelectPoint;

    /// <summary>The main screen takes the answer: into the battle, or to the reason why not. Until then no second ticket can be spent.</summary>
    public void Launch(StageSetting stage) => Ask<M2C_BattleStart>(() => Service<MapManager>().SendBattleStart(stage.Id, BattleType.GuildWar));

    /// <summary>
    /// Null when there are no points, so callers must check before placing the hero.
    /// </summary>
    private static WarStagePoint? FindLeftmost(IEnumerable<WarStagePoint> points) => points.MinBy(point => point.Object.LocalPosition.X);

    private void CreateHero() => m_ImageHeroAni.SetData(Settings.Heros.Find(m_Character.SetHeroSettingId));

    private void SetStagePoint(GuildData? guild)
    {
        var open = Service<MapManager>().GetOpenStageAreas(m_Character.MainTalkFlag, m_Character.EventPointFlag);
        // The list is rebuilt along with the cells. Without clearing it, each update would add the
        // points a second time.
        m_AllStagePoints.Clear();
        StagePointArea.Show<WarStagePoint, StageAreaSetting>([.. open.Where(area => area.AreaType == AreaType.GuildWar)], (point, area) =>
        {
            // The position also decides which page a point belongs to and which point is leftmost.
            point.Object.LocalPosition = new(area.PositionX, area.PositionY, area.PositionZ);
            point.ClickAction = OnClickWarStagePoint;
            point.SetData(guild, area);
            m_AllStagePoints.Add(point);
        });
        ShowPageButtons();
    }

    private void PutHeroOn(WarStagePoint point)
    {
        m_OnSelectPoint = point;
        var hero = m_ImageHeroAni.Object;
        // The parent is set first, because the zero position and the scale are meant relative to
        // the new point. The hero also becomes visible here.
        hero.SetParent(point.SdArea);
        (hero.LocalPosition, hero.LocalScale, hero.Active) = (Vector3.Zero, HeroScale, true);
    }

    private void OnClickWarStagePoint(WarStagePoint point)
    {
        // A point without a stage or area has nothing to open, so its click is ignored.
        if (point.XmlStage == null || point.XmlStageArea == null)
            return;
        // Between wars a click gives a message, even while something moves. During a war it is
        // dropped when the map is busy.
        if (!IsWarRunning)
            AlertMessage.Create(WarExtensions.NoWarString);
        else if (!IsBusy)
            Animate(OnClickWarStagePointAni(point));
    }

    private IEnumerator OnClickWarStagePointAni(WarStagePoint point)
    {
        if (point != m_OnSelectPoint)
        {
            PutHeroOn(point);
            m_ImageHeroAni.SetAniState(ImageHeroAni.AniState.Show);
            // Gives the drop 0.4 s before the pop-up covers the map. The map stays busy meanwhile,
            // so a second click can't open another.
            yield return Wait.Seconds(DropTime);
        }

        WindowHost.Open<GuildWarLaunchWnd>()?.SetData(point.XmlStageArea, point.XmlStage, point.WarStageData);
    }
}
