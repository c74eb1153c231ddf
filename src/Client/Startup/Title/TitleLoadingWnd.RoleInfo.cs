using Assets.GameStartLoadSpace;
using Vyr.Engine;

namespace Vyr.Startup;

public sealed partial class TitleLoadingWnd
{
    /// <summary>A hero's card.</summary>
    public sealed class RoleInfo : Component
    {
        [Wired] private Text m_NameText = null!;
        [Wired] private Text m_NameEnText = null!;
        [Wired] private Text m_CVText = null!;
        [Wired] private Text m_InfoText = null!;
        [Wired] private Text m_TalkText = null!;

        /// <summary>What buttons call the card by.</summary>
        public string Key { get; set; } = "";

        /// <summary>The first of the card's five texts among those of the start-up.</summary>
        public uint StringIndexStart { get; set; }

        public void Init(LocalStringSetting localString)
        {
            Text[] texts = [m_NameText, m_NameEnText, m_CVText, m_InfoText, m_TalkText];
            for (uint i = 0; i < texts.Length; i++)
                texts[i].Content = localString.GetString(StringIndexStart + i);
        }
    }
}
