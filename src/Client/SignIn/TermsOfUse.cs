using System.Collections;
using Vyr.Engine;

namespace Vyr.SignIn;

/// <summary>What players agree to: from the asset server or, while the content lies on this machine, from there.</summary>
internal static class TermsOfUse
{
    private const string Resource = "Word/Agreement.txt";

    /// <summary>Seconds after which nobody waits for the text any longer.</summary>
    private const float Patience = 5;

    /// <summary>Gets the text; an empty one if it didn't come.</summary>
    /// <param name="query">Follows the address, for a text that no cache may answer with.</param>
    public static IEnumerator Load(Action<string> loaded, string query = "")
    {
        var server = GData.Instance.GetRequiredService<ServerOption>();
        if (server.AssetLoaderSource == Net.AssetSource.AssetDatabase)
        {
            loaded(Asset.Load<TextAsset>(Resource)?.Text ?? "");
            yield break;
        }

        using var request = WebRequest.Get($"{server.AssetBundleUrl}/{Resource}{query}", Patience);
        yield return request;
        loaded(request.Error == null ? request.Text : "");
    }
}
