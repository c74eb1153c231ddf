using Vyr.Engine;

namespace Vyr.SignIn;

/// <summary>A provider that can be asked on phones only. Here every attempt ends with a message that says so.</summary>
public abstract class PhoneSignInApi : IThirdPartySignInApi
{
    private readonly string _SignInApiError;

    protected PhoneSignInApi(ThirdPartySignInPlatform platform, string error)
    {
        (Platform, _SignInApiError) = (platform, error);
        EngineLog.Info(GetType().Name);
    }

    public ThirdPartySignInPlatform Platform { get; }

    public bool IsReady => true;

    public void StartSignInToFirebase(Component runner, Action<ThirdPartySignInResult>? callback) => Refuse("Login", callback);

    public void StartBindingToFirebase(Component runner, Action<ThirdPartySignInResult>? callback) => Refuse("Binding", callback);

    private void Refuse(string attempt, Action<ThirdPartySignInResult>? callback)
    {
        EngineLog.Info($"Start{Platform}{attempt}");
        callback?.Invoke(new ThirdPartySignInResult { Error = _SignInApiError });
    }
}
