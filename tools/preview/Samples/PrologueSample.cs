using Assets.Modules.Characters;
using Norv.Services;
using Vyr.Engine;

namespace Vyr.Tools.Preview;

/// <summary>The cutscene for somebody who has signed in; it waits after its first line.</summary>
internal sealed class PrologueSample : ISample
{
    public void Prepare()
    {
        SampleGame.Start();
        GData.Instance.GetRequiredService<Character>().Id = Guid.NewGuid();
    }

    public void Fill(SceneObject window)
    {
    }
}
