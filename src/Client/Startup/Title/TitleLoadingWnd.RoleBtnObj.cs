using Vyr.Engine;

namespace Vyr.Startup;

public sealed partial class TitleLoadingWnd
{
    /// <summary>A hero to press.</summary>
    public sealed class RoleBtnObj : Component
    {
        [Wired] private Button m_RoleBtn = null!;

        /// <summary>The name of the card that tells about the hero; empty without one.</summary>
        public string TarKey { get; set; } = "";

        /// <summary>Which of the window's effects a press shows.</summary>
        public int ParIndex { get; set; }

        public void Init(Action<RoleBtnObj> callBack) => m_RoleBtn.Clicked = () => callBack(this);
    }
}
