using System.Numerics;
using Assets.Modules.Battle;
using Vyr.Engine;

namespace BattleSpace;

/// <remarks>
/// What is seen of a unit lies in components that are told values and never get the unit or its model, so they can't
/// change the battle. A unit that was not made from the template has a bare body and none of the others.
/// </remarks>
public partial class BattleUnit
{
    private const float HeadRoom = 0.3f;
    private const float GlideSpeed = 3;

    // How a target flashes.
    private static readonly Color HarmTint = new(1, 0.16f, 0.1f, 0.42f), HelpTint = new(0.45f, 1, 0.4f, 0.45f);

    private static readonly Vector3 InfoPlace = new(-0.03f, 0.945f, 0);
    private static readonly Vector3 ValuePlace = new(0, 1.6f, 0);

    [Wired("InfoObj")] private UnitBars? _bars = null;
    [Wired("DamageInfo")] private UnitValues? _values = null;
    [Wired("MoodObj")] private EmoteBubble? _bubble = null;

    /// <summary>The rings in which units stand.</summary>
    [Wired] private Atlas? SideAtlas = null;

    private UnitBody _body = null!;
    private PlayerSetting? playerSetting;
    private float _lowered;
    private float _risen;

    public PointerEvents Pointer { get; private set; } = null!;

    public event Action<BattleUnit>? OnClick;

    /// <summary>Both tell where the pointer is on the screen.</summary>
    public event Action<BattleUnit, Vector2>? OnDraging, OnDragEnd;

    public IBattleCharacterView? View => _body.View;

    public SceneObject? m_ShakeObj => _body.ShakeObj;

    /// <summary>The node that turns and scales the figure.</summary>
    public SceneObject? Rotation => _body.Rotation;

    public SceneObject? m_PivotOffsetObj => _body.PivotOffsetObj;

    /// <summary>Its place is the point of the ground below the figure.</summary>
    public SceneObject? m_ShadowObj => _body.ShadowObj;

    public SpriteView? m_ShadowSprite => _body.ShadowSprite;

    /// <summary>How much of the shadow timelines show.</summary>
    public float m_TimeLineShadowAlpha { get; set; } = 1;

    public SceneObject? m_InfoObj => _bars?.Object;

    public bool ShowsInfo => IsAlive && m_InfoObj is { Active: true };

    /// <summary>Where the bars are while nothing makes them rise.</summary>
    public Vector3 InfoHome => Object.Position + Object.Up * (InfoPlace.Y - _lowered);

    public SceneObject? DamageInfo => _values?.Object;

    /// <summary>Where the pointer hits the unit.</summary>
    public Graphic? BlockArea => _body.BlockArea;

    public SceneObject? m_ClickBox => BlockArea?.Object;

    public CanvasGroup m_CanvasGroup { get; private set; } = null!;

    // Marks that tell what an attack would have on its side. The first holds the others.
    [Wired] public SceneObject? RestMark { get; private set; }

    [Wired] public SceneObject? m_AdvenceText { get; private set; }

    [Wired] public SceneObject? m_HeightText { get; private set; }

    [Wired] public SceneObject? m_PWeakText { get; private set; }

    [Wired] public SceneObject? m_MWeakText { get; private set; }

    /// <summary>Fades all of the unit.</summary>
    public float UnitAlpha
    {
        get => m_CanvasGroup.Alpha;
        set => m_CanvasGroup.Alpha = value;
    }

    public bool IsSkillTarget
    {
        get;
        set
        {
            field = value;
            _body.ShowAsTarget(value ? HarmTint : null);
        }
    }

    /// <summary>Marks the target of a skill that is to do it good.</summary>
    public void MarkForHelp()
    {
        IsSkillTarget = true;
        _body.ShowAsTarget(HelpTint);
    }

    private bool IsOnStage => this.Alive() && Object.IsActiveInScene;

    private bool WantsInfo => playerSetting is not { DetailsInForce.SDPrintStatus: false };

    public void Show()
    {
        if (!IsOnStage)
            return;
        _body.Show();
        ShowInfo();
    }

    public void Hide()
    {
        if (!IsOnStage)
            return;
        _body.Hide();
        HideInfo();
    }

    /// <summary>Unless the player's options keep them away.</summary>
    public void ShowInfo() => m_InfoObj?.Active = WantsInfo;

    public void HideInfo() => m_InfoObj?.Active = false;

    /// <summary>For detailed options that have changed.</summary>
    public void UpdateInfo()
    {
        if (playerSetting is { CommonSetting.DetailSettingMode: true })
            ShowInfo();
    }

    /// <summary>Marks the unit that the battle is about just now.</summary>
    public void ShowChosen(bool isChosen) => _bars?.ShowChosen(isChosen);

    /// <summary>Greys the unit if it can do nothing more, or gives it its colours back.</summary>
    public void CheckNoActionState(bool bNoGray)
    {
        if (m_IsEventing)
        {
            UnLockUnitState();
            SetWait();
        }
        else if (IsAlive && IsSpent)
        {
            _body.ShowSpent(bNoGray);
        }
        else if (IsAlive)
        {
            UnLockUnitState();
        }
    }

    public void UnLockUnitState() => _body.Release();

    /// <summary>Lets a unit that has acted move in a show; it stays grey.</summary>
    public void Thaw() => _body.Thaw();

    public Color GetNowStateColor() => UnitBody.ColorOf(IsSpent);

    /// <summary>Shows side, element and kind of damage anew.</summary>
    public void UpdateAttr() => ShowKind(UnitType is UnitType.Player or UnitType.Enemy ? SideBar() : null);

    /// <summary>What a tool has to say of the unit.</summary>
    public void ShowLabel(string text) => _bars?.ShowLabel(text, Color.White);

    /// <summary>The designer's label, which tells the unit's row.</summary>
    public void ShowEnemyID(bool bShow)
    {
        if (m_BHero == null)
            return;
        var (prefix, color) = m_BHero.dataType switch
        {
            BHero.DataType.Enemy => ("En: ", new Color(0.5f, 0.5f, 0.5f)),
            BHero.DataType.Monster => ("Mo: ", new Color(1, 0.92156863f, 0.015686275f)),
            _ => ("He: ", new Color(0, 1, 0)),
        };
        _bars?.ShowLabel(bShow ? prefix + HeroId : "", bShow ? color : Color.White);
    }

    protected override void OnCreated()
    {
        _body = Object.GetOrAdd<UnitBody>();
        m_CanvasGroup = Object.GetOrAdd<CanvasGroup>();
        _bars?.RunOn(_body);
        _body.HeadFound += head => LowerInfo(Math.Max(0, InfoPlace.Y - HeadRoom - head));
        playerSetting = GData.Instance.GetService<PlayerSetting>();
        Pointer = Object.GetOrAdd<PointerEvents>();
        Pointer.Clicked += _ => OnClick?.Invoke(this);
        Pointer.Dragged += e => OnDraging?.Invoke(this, e.Position);
        Pointer.DragEnded += e => OnDragEnd?.Invoke(this, e.Position);
    }

    /// <summary>Lets the bars glide to so far above their home.</summary>
    public void RaiseInfo(float distance)
    {
        if (distance == _risen)
            return;
        var step = GlideSpeed * Vyr.Engine.Clock.Delta;
        _risen += Math.Clamp(distance - _risen, -step, step);
        PlaceInfo();
    }

    private void Dress(uint picId, bool is3D, bool isFighter)
    {
        _body.CreateFigure(picId, is3D, isFighter);
        var ring = !isFighter ? "Shadow" : UnitType == UnitType.Player ? "RingPlayer" : UnitType == UnitType.Enemy ? "RingEnemy" : "RingOther";
        m_ShadowSprite?.Sprite = SideAtlas?[ring];
        ShowKind(SideBar());
        ShowFacing();
    }

    private void Undress()
    {
        _body.Clear();
        _bars?.ShowLabel("", Color.White);
        LowerInfo(0);
    }

    /// <summary>The bars of a small figure come down to it; at full height they would seem to belong to whoever stands behind.</summary>
    private void LowerInfo(float distance)
    {
        _lowered = distance;
        PlaceInfo();
        DamageInfo?.LocalPosition = ValuePlace - Vector3.UnitY * distance;
    }

    private void PlaceInfo() => m_InfoObj?.LocalPosition = InfoPlace + Vector3.UnitY * (_risen - _lowered);

    private void ShowKind(string? bar)
    {
        if (m_BHero is { } hero)
            _bars?.ShowKind(bar, hero.Element, hero.DmgType);
    }

    private string? SideBar() => UnitType switch
    {
        UnitType.Player => m_BHero is { bIsCanControl: true } ? "SDTitleHP01" : "SDTitleHP04",
        UnitType.Enemy when m_BHero is { IsBoss: true } => "SDTitleHP03",
        UnitType.Enemy or UnitType.Other => "SDTitleHP02",
        _ => null,
    };
}
