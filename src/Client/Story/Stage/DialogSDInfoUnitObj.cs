using System.Collections;
using System.Numerics;
using Assets.Modules.Battle;
using Assets.Modules.Dialog;
using BattleSpace;
using GameCore.HerosGameCore;
using Norv.Utilities;
using Vyr.Engine;

namespace Vyr.Story;

/// <summary>A small figure of a story on a battle map: a unit that is only a picture, and the record of the step that it plays.</summary>
public sealed partial class DialogSDInfoUnitObj : Component
{
    public const string Layout = "GUI/Dialog/DialogSDInfoUnitObj";

    private const byte ComesSoftly = 1, GoesSoftly = 2;
    private const float FadeTime = 0.5f;

    /// <summary>Out of every camera's sight.</summary>
    private static readonly Vector3 Parked = new(-2048, -2048, 0);

    [Wired] public BattleUnit m_Unit = null!;

    /// <summary>For the editor: who attacks, who is hit, who makes a sound.</summary>
    [Wired] public SceneObject m_ATKmark = null!, m_DEFmark = null!, m_SEmark = null!;

    private BattleBase _board = null!;

    public DialogSDHeroInfo m_SDInfo { get; private set; } = new();

    public bool FadesIn => m_SDInfo.cShowAction == ComesSoftly;

    public bool FadesOut => m_SDInfo.cShowAction == GoesSoftly;

    /// <summary>Puts a figure on the record's cell. A record without an id gets one.</summary>
    /// <param name="made">Gets the figure when it stands.</param>
    public static IEnumerator Create(BattleBase board, DialogSDHeroInfo record, Action<DialogSDInfoUnitObj>? made)
    {
        var load = Asset.LoadAsync<Template>(Layout);
        yield return load;
        if (load.Result?.Copy<DialogSDInfoUnitObj>(board.m_BHerosObj) is not { } figure)
        {
            EngineLog.Warning("Dialog Wnd PreLoadUnit Failed.");
            yield break;
        }

        yield return figure.Stand(board, record);
        made?.Invoke(figure);
    }

    public void SetData(DialogSDHeroInfo record) => m_SDInfo = record;

    /// <summary>Takes the facing and the pose, or the frames, that the record asks for.</summary>
    public void Pose() => m_Unit.ApplySDInfo(m_SDInfo);

    public IEnumerator Fade(float from, float to)
    {
        for (var start = Clock.Time; Clock.Time - start < FadeTime;)
        {
            m_Unit.SetAlpha(float.Lerp(from, to, (float)(Clock.Time - start) / FadeTime));
            yield return Wait.FixedStep;
        }

        m_Unit.SetAlpha(to);
    }

    public void Leave()
    {
        if (!this.Alive())
            return;
        _board.AddPlayerUnit(m_Unit, remove: true);
        Object.Destroy();
    }

    protected override void OnCreated() => m_ATKmark.Active = m_DEFmark.Active = m_SEmark.Active = false;

    private IEnumerator Stand(BattleBase board, DialogSDHeroInfo record)
    {
        (_board, m_SDInfo) = (board, record);
        (Object.Name, Object.LocalPosition) = ($"SDUnit{record.uSDHeroId}", Parked);
        if (!Guid.TryParse(record.pSDHeroInfoId, out var id))
            id = Guid.NewGuid();
        if (string.IsNullOrEmpty(record.pSDHeroInfoId))
            record.pSDHeroInfoId = $"{id}";
        var elements = Enum.GetValues<HeroElement>();
        yield return m_Unit.InitWithDialogIenu(board, id, record.vPos, new BHero(record.uSDHeroId, elements[LookChance.Below(elements.Length)]));
        m_Unit.HideInfo();
        // Its frames or its fading bring it into sight.
        if (!string.IsNullOrEmpty(record.pOrderAnim) || FadesIn)
            m_Unit.SetAlpha(0);
        m_Unit.aUnitMoveDirect = record.aMove;
        board.AddPlayerUnit(m_Unit, remove: false);
        Object.LocalPosition = default;
    }
}
