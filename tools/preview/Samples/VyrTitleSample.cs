using Norv.Services;
using Vyr.Engine;
using Vyr.Runtime;

namespace Vyr.Tools.Preview;

/// <summary>The game as it starts, but away from the player's own files.</summary>
internal sealed class VyrTitleSample : ISample
{
    public void Prepare()
    {
        AppFolders.Data = Path.Combine(Path.GetTempPath(), "vyr-preview");
        GData.Instance = new GData();
        Services.BeforeSceneLoad();
    }

    public void Fill(SceneObject window)
    {
    }
}
