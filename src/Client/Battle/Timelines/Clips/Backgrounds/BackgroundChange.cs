using Vyr.Engine;

namespace Assets.Modules.Battle;

/// <summary>Shows a background and fades its colour, or closes it. A timeline that holds one closes all nine at its end.</summary>
public sealed class BackgroundChange : SkillClip
{
    /// <summary>Otherwise the end colour shows at once; a mesh always fades.</summary>
    public bool m_FollowTime = true;

    public TargetCamera m_TargetCamera;
    public ChangeBackgroundType m_Type;
    public TargetBackground m_TargetBackground;

    /// <summary>Without one, a mesh keeps what it has; a sprite or an image is drawn plainly.</summary>
    public Material? m_Material;

    /// <summary>The picture of a sprite, and that of an image; plain white without one.</summary>
    public Sprite? m_Background, m_Image;

    public Color m_StartColor = Color.White;
    public Color m_EndColor = Color.White;

    // Timelines may carry it; it changes nothing.
    public bool m_FollowCamera = true;

    private bool Fades => m_Type == ChangeBackgroundType.SetBackground && (m_FollowTime || m_TargetBackground == TargetBackground.MeshBackground);

    protected override void Begin()
    {
        if (m_Type == ChangeBackgroundType.CloseBackground)
        {
            Close(m_TargetBackground, m_TargetCamera);
            return;
        }

        if (m_TargetBackground == TargetBackground.MeshBackground)
            Director.SetMeshMaterial(m_Material, m_TargetCamera);
        else if (m_TargetBackground == TargetBackground.SpriteBackground)
            Director.SetSpriteBackground(m_Material, m_Background, m_TargetCamera);
        else if (m_TargetBackground == TargetBackground.ImageBackground)
            Director.SetImageBackground(m_Material, m_Image, m_TargetCamera);
        Tint(Fades ? m_StartColor : m_EndColor);
    }

    protected override void Step()
    {
        if (Fades)
            Tint(Color.Mix(m_StartColor, m_EndColor, Progress));
    }

    protected override void Finish()
    {
        if (Fades)
            Tint(m_EndColor);
    }

    protected override void Restore()
    {
        foreach (var camera in Enum.GetValues<TargetCamera>())
            Close(TargetBackground.All, camera);
    }

    private void Tint(Color color) => Director.SetChangeBackgroundColor(color, m_TargetCamera, m_TargetBackground);

    private void Close(TargetBackground kinds, TargetCamera camera)
    {
        Director.ChangeBackgroundEnd(kinds, camera == TargetCamera.BattleCamera, camera == TargetCamera.SpecialCamera, camera == TargetCamera.CutInCamera);
        foreach (var (kind, _) in Director.GetBackgrounds(kinds, camera))
            Director.SetChangeBackgroundColor(Color.White, camera, kind);
    }
}
