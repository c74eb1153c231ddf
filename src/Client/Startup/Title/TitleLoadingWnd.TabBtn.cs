using Assets.GameStartLoadSpace;
using Vyr.Engine;

namespace Vyr.Startup;

public sealed partial class TitleLoadingWnd
{
    public sealed class TabBtn : Component
    {
        [Wired] private Button m_Btn = null!;

        /// <summary>Stands in the button's place while the tab is selected.</summary>
        [Wired] private SceneObject m_SelectObj = null!;

        [Wired] private Text[] m_TabText = null!;

        /// <summary>The caption among the texts of the start-up.</summary>
        public uint StringId { get; set; }

        public void Init(LocalStringSetting localString, Action callBack)
        {
            foreach (var text in m_TabText)
                text.Content = localString.GetString(StringId);
            m_Btn.Clicked = callBack;
        }

        public void SetSelect(bool isSelected)
        {
            m_Btn.Object.Active = !isSelected;
            m_SelectObj.Active = isSelected;
        }
    }
}
