using Vyr.Engine;

namespace Vyr.Runtime;

public sealed partial class LoadingCanvas
{
    /// <summary>The small mark that is shown while a request waits for the server.</summary>
    public sealed class ConnectingObj : Component
    {
        [Wired] private SceneObject m_Obj = null!;
        [Wired] private CanvasGroup Card = null!;

        public bool Active
        {
            get => m_Obj.Active;
            set
            {
                m_Obj.Active = value;
                if (!value)
                    return;
                foreach (var tween in m_Obj.GetAllBelow<UITweener>())
                    tween.ResetToPlay();
            }
        }

        protected override void OnCreated() => Active = false;

        // The panel has a turning mark of its own.
        protected override void OnUpdate() => Card.Alpha = Instance is { m_LoadingObj.Active: true } ? 0 : 1;
    }
}
