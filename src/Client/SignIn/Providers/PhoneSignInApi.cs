using Vyr.Engine;

namespace Vyr.SignIn;

/// <summary>A provider that can be asked on phones only. Here every attempt ends with a message that says so.</summary>
public class PhoneSignInApi(ThirdPartySignInPlatform platform, string error) : IThirdPartySignInApi
{
    public ThirdPartySignInPlatform Platform => platform;

    public bool IsReady => true;

    public void StartSignInToFirebase(Component runner, Action<ThirdPartySignInResult>? callback) => Refuse(callback);

    public void StartBindingToFirebase(Component runner, Action<ThirdPartySignInResult>? callback) => Refuse(callback);

    private void Refuse(Action<ThirdPartySignInResult>? callback) => callback?.Invoke(new ThirdPartySignInResult { Error = error });
}
