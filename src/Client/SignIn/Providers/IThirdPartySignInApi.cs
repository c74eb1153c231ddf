using Vyr.Engine;

namespace Vyr.SignIn;

public interface IThirdPartySignInApi
{
    ThirdPartySignInPlatform Platform { get; }

    bool IsReady { get; }

    /// <summary>Signs in and reports once.</summary>
    /// <param name="runner">Runs what takes several frames.</param>
    void StartSignInToFirebase(Component runner, Action<ThirdPartySignInResult>? callback);

    /// <summary>Links the provider to the account that is signed in, and reports once.</summary>
    void StartBindingToFirebase(Component runner, Action<ThirdPartySignInResult>? callback);
}
