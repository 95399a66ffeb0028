Console.WriteLine("Brelvo");
