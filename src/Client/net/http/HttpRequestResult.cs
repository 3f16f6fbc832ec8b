namespace Requests.Http;

/// <summary>What a call has come to. From 100000 up the server uses the numbers in between for details.</summary>
public enum HttpRequestResult
{
    Success = 0,
    NoSession = 1,
    ExpiredSession = 2,
    InvalidSession = 3,
    AccountBan = 4,

    /// <summary>Made up by the client: no usable answer came.</summary>
    HttpError = 99999,
    ServerError = 100000,
    ResponseError = ServerError,
    ServerError2 = 200000,
    UpdateClientVersion = 300000,
    UpdateBandleVersion = 400000,
    Inquiry = 500000,
    maintenance = 600000,
    Other = 700000,
}
