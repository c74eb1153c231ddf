/*
 * Shows one hero card at a time and leafs through a list of them in a circle. Init collects the
 * cards below m_Obj by their keys and has to run before Open can find any. Open takes over the
 * caller's list and the place of the card in it; Turn moves that place, and Show switches the
 * cards.
 */
using Assets.GameStartLoadSpace;
using Vyr.Engine;

namespace Vyr.Startup;

public sealed partial class TitleLoadingWnd
{
    /// <summary>Cards to leaf through.</summary>
    public sealed class RoleInfoAlerts : Component
    {
        [Wired] private SceneObject m_Obj = null!;
        [Wired] private Button m_CloseBtn = null!;
        [Wired] private Button m_LastPageBtn = null!;
        [Wired] private Button m_NextPageBtn = null!;

        private readonly Dictionary<string, RoleInfo> RoleInfoDict = [];
        private IReadOnlyList<string> RoleAlertKeys = [];
        private int NowIndex;

        public void Init(LocalStringSetting localString)
        {
            m_CloseBtn.Clicked = Close;
            m_LastPageBtn.Clicked = () => Turn(-1);
            m_NextPageBtn.Clicked = () => Turn(1);
            // Inactive cards must be included, as Show leaves all but one of them switched off.
            foreach (var card in m_Obj.GetAllBelow<RoleInfo>(includeInactive: true))
            {
                card.Init(localString);
                RoleInfoDict[card.Key] = card;
            }

            m_Obj.Active = false;
        }

        /// <summary>Shows a card, from which the others of the list can be reached. Without a card of the name nothing happens.</summary>
        public void Open(string key, IReadOnlyList<string> keys)
        {
            if (!RoleInfoDict.ContainsKey(key))
                return;
            RoleAlertKeys = keys;
            // A key that is not in the list gives -1, from which a step forward leads to the first
            // card and a step back to the last.
            NowIndex = keys.ToList().IndexOf(key);
            Show(key);
            m_Obj.Active = true;
        }

        public void Close() => m_Obj.Active = false;

        private void Turn(int step)
        {
            if (RoleAlertKeys.Count == 0)
                return;
            NowIndex += step;
            // Wraps at both ends: with four cards, 3 + 1 = 4 becomes 0, and 0 - 1 = -1 becomes 3.
            NowIndex = NowIndex < 0 ? RoleAlertKeys.Count - 1 : NowIndex >= RoleAlertKeys.Count ? 0 : NowIndex;
            Show(RoleAlertKeys[NowIndex]);
        }

        private void Show(string key)
        {
            foreach (var (name, card) in RoleInfoDict)
                card.Object.Active = name == key;
        }
    }
}
