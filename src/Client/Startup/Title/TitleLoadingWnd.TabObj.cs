using Assets.GameStartLoadSpace;
using Vyr.Engine;

namespace Vyr.Startup;

public sealed partial class TitleLoadingWnd
{
    /// <summary>The page of a tab. Its group of tweens fades it in by itself whenever it becomes active.</summary>
    public sealed class TabObj : Component
    {
        [Wired] private SceneObject m_Obj = null!;
        [Wired] private Text m_IntroductionText = null!;
        [Wired] private RoleBtnObj[] m_RoleBtnObjs = null!;

        private CanvasGroup? ObjCA;
        private TweenGroup? ObjTG;
        private TweenAlpha? ObjTA;
        private bool Select;

        /// <summary>The introduction among the texts of the start-up.</summary>
        public uint StringId { get; set; }

        /// <summary>The cards of the page's heroes, in their order.</summary>
        public IReadOnlyList<string> RoleAlertKeys { get; private set; } = [];

        public void Init(LocalStringSetting localString, Action<RoleBtnObj> callBack)
        {
            m_IntroductionText.Content = localString.GetString(StringId);
            foreach (var role in m_RoleBtnObjs)
                role.Init(callBack);
            RoleAlertKeys = [.. m_RoleBtnObjs.Select(role => role.TarKey).Where(key => key.Length > 0)];
            ObjCA = m_Obj.Get<CanvasGroup>();
            ObjTG = m_Obj.Get<TweenGroup>();
            ObjTA = m_Obj.Get<TweenAlpha>();
            if (ObjTA != null)
                ObjTA.onFinished += _ => EndFade();
            m_Obj.Active = false;
        }

        /// <summary>Begins to show or hide the page, and tells how many seconds that takes.</summary>
        public float AniSetSelect(bool isSelected)
        {
            Select = isSelected;
            if (ObjCA == null || ObjTG == null || ObjTA == null)
            {
                m_Obj.Active = isSelected;
                return 0;
            }

            ObjCA.Alpha = isSelected ? 0 : 1;
            if (isSelected)
                m_Obj.Active = true;
            else
                ObjTG.ResetToPlay(false);
            return ObjTA.duration + ObjTA.delay;
        }

        private void EndFade()
        {
            if (Select)
                ObjCA!.Alpha = 1;
            else
                m_Obj.Active = false;
        }
    }
}
