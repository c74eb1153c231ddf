/*
 * Shares one provider object per platform through a static dictionary, which GetSignInApi fills on
 * demand from Create.
 */
namespace Vyr.SignIn;

public static class ThirdPartySignInApiCollection
{
    private static readonly Dictionary<ThirdPartySignInPlatform, IThirdPartySignInApi> ApiDict = [];

    /// <summary>The provider, made at its first request; nothing for a typed account, which needs none.</summary>
    public static IThirdPartySignInApi? GetSignInApi(ThirdPartySignInPlatform platform)
    {
        // A platform for which Create returns null, such as Direct, isn't stored: api stays null,
        // and the next request runs Create again.
        if (!ApiDict.TryGetValue(platform, out var api) && Create(platform) is { } created)
            ApiDict[platform] = api = created;
        return api;
    }

    private static IThirdPartySignInApi? Create(ThirdPartySignInPlatform platform) => platform switch
    {
        ThirdPartySignInPlatform.Apple => new AppleSignInApi(),
        ThirdPartySignInPlatform.Google => new GoogleSignInApi(),
        ThirdPartySignInPlatform.Facebook => new FacebookSignInApi(),
        ThirdPartySignInPlatform.Guest => new GuestSignInApi(),
        _ => null,
    };
}
