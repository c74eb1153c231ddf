using GameCore;
using Norv.Services;
using Vyr.Engine;
using Vyr.Net;
using Vyr.Runtime;

namespace Vyr.Tools.Preview;

/// <summary>The game's services with the game data of the content, as a window finds them, but without a player.</summary>
internal static class SampleGame
{
    public static void Start()
    {
        GData.Instance = new GData();
        GData.Instance.ConfigureGlobalServices(services => services.AddGame());
        GData.Instance.ConfigureSceneServices(services => services.AddSoundManagerToScene());
        GData.Instance.GetRequiredService<GameSettingContext>().LoadFromXmlFiles(
            step => step.LoadXml(Asset.Load<TextAsset>(ServerOption.SETTING_RES_PATH + Path.GetFileNameWithoutExtension(step.FileName))!.Text));
    }
}
